namespace Grimlet.Game;

/// <summary>The limited weapon with its two gifts: the current one, or the product that the popup is opened with.</summary>
public class LimitWeapon : StoreOfferPanel
{
    [Bind] private Button m_VideoNode = null!;

    protected override double EndTime => Misc.GetLimitWeaponEndTime();

    protected virtual bool HasVideo => true;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        string? key = arg is string { Length: > 0 } asked ? asked : Misc.CurLimitWeapon;
        Offer(key, OfferGifts.OfLimitedWeapon(key));
        m_VideoNode.Node.Active = HasVideo;
        m_VideoNode.OnClick(() => Panels.OpenPanel(Wndid.VideoUI));
    }

    protected override void OnGoTo() => Buy(GoodsPosition, FlyGifts);
}

/// <summary>The same offer as the main screen shows it. Only the forced offer has a video.</summary>
public sealed class LimitWeapon2 : LimitWeapon
{
    protected override bool HasVideo =>
        !string.IsNullOrEmpty(m_IdStr) && m_IdStr == GeneralSetting.Text(GeneralConfigConstVal.ForceLimitWeapon);

    protected override string CountText(string count) => count;
}
