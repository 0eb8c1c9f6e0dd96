namespace Grimlet.Engine;

/// <summary>A component that knows how large its rectangle must be to fit it.</summary>
internal interface IContentSize
{
    float PreferredWidth { get; }

    float PreferredHeight(float width);
}
