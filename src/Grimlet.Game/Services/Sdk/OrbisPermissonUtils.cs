/*
 * Asks the native side for a permission and raises an event with the answer, which comes back as a
 * message to the holder.
 */
namespace Grimlet.Game;

/// <summary>The permission request of old system versions.</summary>
public sealed class OrbisPermissonUtils : SdkComponent
{
    private const string HolderName = "PermissonUtil";

    private static readonly PerGame<Subscribers<bool>> s_onAnswer = new(() => new());

    public static event Action<bool> androidPermissonEvent
    {
        add => s_onAnswer.Value.Handlers += value;
        remove => s_onAnswer.Value.Handlers -= value;
    }

    public static void requestAndroidPermisson()
    {
        SdkIntegrateManager.Log("into requestAndroidPermisson");
        // The holder has to exist before the request goes out, because the answer is addressed to
        // its name.
        Ensure<OrbisPermissonUtils>(HolderName);
        LoadJavaClassHelper.LoadExpected<IPermissionSdk>(LoadJavaClassHelper.PermissionClass)?.requestPermisson(HolderName);
    }

    /// <summary>
    /// The match is exact: "true" reports a grant, while "True" or "1" reports a refusal.
    /// </summary>
    public void onPermissonCallBack(string have_permisson) => s_onAnswer.Value.Handlers?.Invoke(have_permisson == "true");

    protected internal override void OnNativeMessage(string method, string text)
    {
        if (method == nameof(onPermissonCallBack))
            onPermissonCallBack(text);
    }
}
