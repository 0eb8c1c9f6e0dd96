using Grimlet.Platform;

namespace Grimlet.Game.Tests;

/// <summary>Steps that the tests of the services share.</summary>
internal static class ServiceGames
{
    /// <summary>A started game that has logged in, and has neither uploaded its save nor fetched its mail.</summary>
    public static TestGame Online(string serverUrl, string? device = "phone")
    {
        // The logo's own requests fail, so that what follows does not depend on how fast the server is.
        var game = TestGame.Started(new DriveOptions { Platform = PlatformOptions.Unattended(deviceId: device) });
        game.Platform.Options.ServerUrl = serverUrl;
        game.Send(MessageTypeConstVal.AccountLogin);
        Assert.True(game.Data.GetRemoteSaveMgr().HasAccount);
        return game;
    }

    public static void Send(this TestGame game, MessageTypeConstVal message)
    {
        MessageHandlerFactory.GetInstance().Request(message);
        game.AwaitReplies();
    }

    public static void Upload(this TestGame game)
    {
        game.Data.GetRemoteSaveMgr().SaveAndSendRemote();
        game.AwaitReplies();
    }

    public static void AwaitReplies(this TestGame game) => game.AwaitServer(() => game.App.gKeepNode.Get<RemoteSaveUtil>() == null);

    public static void Buy(this TestGame game, string key)
    {
        Assert.True(AdPurchaseMediator.Buy(OrbisPurchaseUtilsPlugin.FindByKey(key)));
        game.Step(2);
    }
}
