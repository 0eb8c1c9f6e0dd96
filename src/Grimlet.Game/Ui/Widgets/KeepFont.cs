namespace Grimlet.Game;

/// <summary>Keeps a text in the default font whatever the language.</summary>
[Requires(typeof(Text))]
public sealed class KeepFont : Component
{
    protected override void OnCreate() => Node.Require<Text>().Font ??= Font.Default;
}
