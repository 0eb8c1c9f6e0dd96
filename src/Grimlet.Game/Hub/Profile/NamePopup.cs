namespace Grimlet.Game;

/// <summary>What naming and renaming share: the field, the rules for a name, and storing it.</summary>
public abstract class NamePopup : BaseUi
{
    private const int TipTooLong = 10072;
    private const int TipEmpty = 10085;
    private const int TipNoEmoji = 10086;
    private const int TipForbiddenCharacter = 10087;
    private const int TipForbiddenWord = 10089;
    private const int MaxNameLength = 12;
    private const string m_Patterns = "\\\n\r\t\b\f\0\v\a ";

    [Bind] private InputField m_NameInput = null!;
    [Bind] private Button m_OkBtn = null!;

    protected static BaseAttrMgr Player => Managers.GetBaseAttrMgr();

    /// <summary>Whether the name keeps the rules; if not, a tip says which it breaks first.</summary>
    protected static bool CheckName(string name)
    {
        if (name.Any(char.IsSurrogate))
            FloatingTip.Show(TipNoEmoji);
        else if (m_Patterns.IndexOfAny([.. name]) is >= 0 and int forbidden)
            FloatingTip.Show(TipForbiddenCharacter, $"{m_Patterns[forbidden]}");
        else if (name.Length == 0)
            FloatingTip.Show(TipEmpty);
        else if (name.Length > MaxNameLength)
            FloatingTip.Show(TipTooLong);
        else if (Tables.CheckForbiddenName(name))
            FloatingTip.Show(TipForbiddenWord);
        else
            return true;
        return false;
    }

    protected abstract void OnOK(string name);

    protected override void InitOnceInfo()
    {
        m_OkBtn.OnClick(() => OnOK(m_NameInput.Value));
        m_NameInput.Submitted += OnOK;
        m_NameInput.Show(string.IsNullOrEmpty(Player.Name) ? Tables.GetRandomName() : Player.Name);
        m_NameInput.Changed += OnInputChange;
        m_NameInput.Focus();
    }

    /// <summary>Stores the name and closes. A first name also puts the player on the leaderboard, if he has come that far.</summary>
    protected void Accept(string name)
    {
        bool isFirst = string.IsNullOrEmpty(Player.Name);
        Player.Name = name;
        if (isFirst && Passes.GetPassSerial() > GeneralSetting.Int(GeneralConfigConstVal.RANK_OPEN_PASS))
            MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.UpdateLeaderboardScore);
        Events.Broadcast(MsgIds.UIFresh);
        TouchClose();
    }

    private void OnInputChange(string text)
    {
        while (UiTools.CountBytes(text) > m_NameInput.MaxLength)
            text = text[..^1];
        m_NameInput.Show(text);
    }
}
