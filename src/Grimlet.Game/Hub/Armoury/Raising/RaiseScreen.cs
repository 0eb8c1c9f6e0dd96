namespace Grimlet.Game;

/// <summary>A workshop of the camp. The top bar lies under it while it is open.</summary>
public abstract class RaiseScreen : ClosablePopup
{
    private const int BarOrder = 30;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        CommonUI.Current?.SetOrderLayer(BarOrder);
    }

    public override void Release()
    {
        CommonUI.Current?.ResetOrderLayer();
        base.Release();
    }
}
