/*
 * Captures the phone's own screens, with a fresh game for each item. The item's name decides the
 * consent option and which screen is opened; a single screen then gets half a second, an audit of
 * its layout and one shot. The videos take their own path, which shoots several frames of each
 * spot and skips the audit.
 */
using Grimlet.Platform;

namespace Grimlet.Tools;

/// <summary>The screens of the stand-in phone: its dialogs, and each video spot at a few moments.</summary>
public sealed class PlatformSection : IGallerySection
{
    private const int Spots = 3;
    private const int FramesOfSpot = 4;
    private const float SecondsBetweenFrames = 0.68f;

    public string Name => "platform";

    public IEnumerable<string> Items(ContentLibrary content) => ["consent", "store", "link", "ad-test", "videos"];

    public void Show(string item, Gallery gallery)
    {
        // Consent is withheld for its own item alone, which therefore needs no case in the switch:
        // it is shot as the start leaves it.
        var phone = new PlatformOptions { ConsentGiven = item != "consent", WriteFiles = false, Locale = gallery.Language ?? "en" };
        using var game = new GameDriver(new DriveOptions { Platform = phone });
        if (phone.ConsentGiven)
            game.SkipLogo();

        switch (item)
        {
            case "videos":
                ShowVideos(game, gallery);
                return;
            case "store":
                AdPurchaseMediator.Buy(OrbisPurchaseUtilsPlugin.FindByKey("vex.499.7005.140"));
                break;
            case "link":
                game.World.Service<IUrlOpener>().Open("https://example.com/grimlet/privacy");
                break;
            case "ad-test":
                OrbisSDKTest.Open();
                game.Tap("ShowRewardedVideoAd");
                game.Run(5f);
                break;
        }
        game.Run(0.5f);
        // Top must not be null here, so each case above has to leave a phone screen open.
        UiAudit.Inspect(PlatformScreen.Top!.Node).ForEach(gallery.Fault);
        gallery.Shoot(item);
    }

    private static void ShowVideos(GameDriver game, Gallery gallery)
    {
        for (int spot = 1; spot <= Spots; spot++)
        {
            bool answered = false;
            AdManagerMediator.ShowRewardVedio(_ => answered = true, AdShowSceneType.GET_REWARD);
            for (int frame = 1; frame <= FramesOfSpot; frame++)
            {
                game.Run(SecondsBetweenFrames);
                gallery.Shoot($"video{spot}-{frame}");
            }
            // The callback of one spot has to arrive before the next is requested, so the videos
            // never overlap; the frames before it cover 4 * 0.68 = 2.72 seconds.
            game.RunUntil(() => answered);
        }
    }
}
