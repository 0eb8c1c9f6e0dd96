namespace Grimlet.Tools;

/// <summary>Each weapon in both forms, firing at a horde.</summary>
public sealed class WeaponSection : IGallerySection
{
    private const string Raised = "+";
    private const double Health = 60;
    private const float WarmUp = 1.5f;
    private const float Patience = 12f;
    private const float FirstThrow = 0.3f;
    private const float StepAside = 2.5f;
    private const int FramesAfterHit = 3;

    private static readonly ScreenRect s_aroundHero = new(new Vector2(300, 700), new Vector2(1080, 1480));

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
        {
            game.Hero.GetWeaponMgr().GetFirstGun().Node.Active = false;
            ShowReady(item, game, gallery);
        }

        double? before = null;
        double warm = Time.ElapsedExact + WarmUp;
        double Hits() => game.DamageBy(range.Gun.SourceId);
        range.FaceHorde(Patience, () => Time.ElapsedExact > warm && Hits() > (before ??= Hits()));
        if (Hits() <= 0)
            gallery.Fault("it dealt no damage");

        game.Step(FramesAfterHit);
        gallery.Shoot(item, s_aroundHero);
    }

    /// <summary>Pictures what a second weapon has just thrown or laid, with the hero out of the way.</summary>
    private static void ShowReady(string item, GameDriver game, Gallery gallery)
    {
        game.Run(FirstThrow);
        game.Hero.Node.Position -= Vector3.UnitX * StepAside;
        game.Step(FramesAfterHit);
        gallery.Shoot(item + " ready", s_aroundHero);
        game.Hero.Node.Position = Vector3.Zero;
    }
}
