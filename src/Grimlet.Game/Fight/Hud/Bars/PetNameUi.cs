namespace Grimlet.Game;

/// <summary>A name over a pet.</summary>
public sealed class PetNameUi : BaseAttrUi
{
    [Bind] private Text m_NameText = null!;

    public void SetName(string name) => m_NameText.Value = name;
}
