namespace Grimlet.Game;

/// <summary>Gives the engine's widgets the tips and the font of the current language, and buttons their click.</summary>
internal sealed class GameTexts(string language) : ITextSource
{
    public Font Font { get; } = Tables.GetFont(language);

    private string Language => language;

    public static void Install()
    {
        World.Current.Get<UiSystem>().ControlUsed += _ => Global.gApp.gAudioSource.CommonClickAutio();
        FollowLanguage();
    }

    /// <summary>Has every text look its tip and font up again, and the store write its prices anew, if the language has changed.</summary>
    public static void FollowLanguage()
    {
        var ui = World.Current.Get<UiSystem>();
        string current = UiTools.CurrentLanguage;
        if ((ui.TextSource as GameTexts)?.Language == current)
            return;

        Wording.Current = new Wording(current);
        ui.TextSource = new GameTexts(current);
        OrbisPurchaseUtils.Instance?.requestProducts(ProductCatalogue.ToJson());
    }

    public string GetTip(int id) => Tip.Text(id);
}
