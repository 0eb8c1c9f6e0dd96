namespace Grimlet.Tools;

/// <summary>Each weapon in both forms, firing at a horde.</summary>
public sealed class WeaponSection : IGallerySection
{
    private const string Raised = "+";
    private const double Health = 60;
    private const float WarmUp = 1.5f;
    private const float Patience = 12f;
    private const int FramesAfterHit = 3;

    private static readonly ScreenRect s_aroundHero = new(new Vector2(110, 720), new Vector2(970, 1580));

    public string Name => "weapons";

    public IEnumerable<string> Items(ContentLibrary content) =>
        FiringRange.Weapons(content).SelectMany(item => new[] { item.name, item.name + Raised });

    public void Show(string item, Gallery gallery)
    {
        using var game = new GameDriver();
        game.SkipLogo();
        game.SkipTutorial();
        var range = new FiringRange(game, item.Replace(Raised, ""), item.EndsWith(Raised) ? MainGun.TopStep : 0, Health);
        if (!range.IsMain)
            game.Hero.GetWeaponMgr().GetFirstGun().Node.Active = false;

        double? before = null;
        double warm = Time.ElapsedExact + WarmUp;
        double Hits() => range.Dealt.GetValueOrDefault(range.Gun.SourceId);
        range.FaceHorde(Patience, () => Time.ElapsedExact > warm && Hits() > (before ??= Hits()));
        if (Hits() <= 0)
            gallery.Fault("it dealt no damage");

        game.Step(FramesAfterHit);
        gallery.Shoot(item, s_aroundHero);
    }
}
