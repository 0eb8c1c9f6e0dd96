/*
 * Offers a free second weapon and records the answer with Weapons. Accepting takes a completed
 * video; both outcomes pass through Answer, which stores the choice and then closes.
 */
namespace Grimlet.Game;

/// <summary>After a lost fight, lends a second weapon in its super form for a video.</summary>
public sealed class WeaponSecTryUse : BaseUi
{
    private const int TipOffer = 5424;
    private const int TipLent = 5432;

    [Bind("Picture")] private Image m_SecIcon = null!;
    [Bind] private Text m_SecTip = null!;
    [Bind] private Button m_Confirm = null!, m_GiveUpBtn = null!;

    /// <summary>
    /// Closing through TouchClose counts as a refusal, so the choice is recorded even when the
    /// give-up button was not used.
    /// </summary>
    public override void TouchClose() => Answer(accepted: false);

    protected override void InitOnceInfo()
    {
        m_Confirm.OnClick(() => AdManager.instance.ShowRewardVedio(CompleteAd, AdShowSceneType.SUB_WEAPON_TRY));
        m_GiveUpBtn.OnClick(TouchClose);
        if (Tables.GetItemDataByName(Weapons.GetFreeSecondWpnName()) is not { } weapon)
            return;

        m_SecIcon.SetSprite(WeaponLook.Picture(weapon, super: true));
        m_SecTip.Value = Tip.Text(TipOffer, $"<color=red>{Tip.Text(weapon.sourceLanguage)}</color>", Tip.Text(weapon.skillDec1));
    }

    private void CompleteAd(bool res)
    {
        // An unfinished video records nothing and leaves the offer open for another try.
        if (!res)
            return;

        FloatingTip.Show(TipLent);
        Answer(accepted: true);
    }

    private void Answer(bool accepted)
    {
        Weapons.SetConfirmUseFreeWpn(accepted);
        // Calls the base version, because this class's own TouchClose would call Answer again
        // without end and overwrite an acceptance.
        base.TouchClose();
    }
}
