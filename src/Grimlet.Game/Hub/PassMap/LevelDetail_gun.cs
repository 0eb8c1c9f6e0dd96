/*
 * Fills the map row of a pass that wins a weapon. LevelDetail clones the row from its sample and
 * calls Show, which lights the road through RoadRow and sets the weapon's picture, grade and
 * caption. Name and colours then depend on whether the pass is won or its weapon is the next to
 * come.
 */
namespace Grimlet.Game;

/// <summary>A pass on the map that wins a weapon. Those after the next one stay silhouettes without a name.</summary>
public sealed class LevelDetail_gun : RoadRow
{
    private const int TipUnknownWeapon = 129070;
    private const int TipUnlocks = 129075;
    private const int TipNew = 129010;

    [Bind] private PassIcon m_level = null!;
    [Bind] private Image m_GunIcon = null!, m_GunBottom = null!;
    [Bind] private Text m_GunName = null!, m_Caption = null!;
    [Bind] private RankBadge m_WeaponQua = null!;
    [Bind] private Node m_EffectNode = null!;
    [Bind] private Button m_GunRetry = null!;

    /// <summary>
    /// The row holds a single pass, so EndRoad cuts both the road and its lit part at half.
    /// </summary>
    protected override float LastPassAt => 0.5f;

    public void Show(PassItem pass, ItemItem weapon)
    {
        bool won = pass.id < PassSerials.FirstUnwonId;
        int quality = won ? WeaponGrade.QualityOf(weapon) : weapon.qualevel;
        m_level.Show(pass.id);
        ShowRoad(pass, "straight");
        // The comparison is strict: with the line at id 28, pass 27 gets the button and 28 does
        // not, even once it is won.
        m_GunRetry.Node.Active = pass.id < Passes.GetCurPassTypeId();
        m_GunRetry.OnClick(() => LevelDetail.OnStartGame(pass.id));
        m_GunIcon.SetSprite(WeaponLook.Picture(weapon));
        m_GunBottom.SetSprite(Tip.Format(CommonResourceConstVal.MAIN_UI_WEAPON_DOWN_PATH, quality));
        m_WeaponQua.Show(weapon);
        m_Caption.Tip = won && Weapons.HaveNewWeapon(weapon) ? TipNew : TipUnlocks;
        WeaponGrade.AddGlow(m_EffectNode, $"{weapon.qualevel}");
        if (won || weapon == Passes.GetNextGun(FilterTypeConstVal.PASS_ID))
        {
            m_GunName.Tip = weapon.sourceLanguage;
            m_GunName.Color = WeaponGrade.QualityColor(quality);
            return;
        }

        // Show darkens these pictures but never sets their colours back, so it relies on a freshly
        // cloned row.
        m_GunName.Tip = TipUnknownWeapon;
        m_GunIcon.Color = GeneralSetting.Color(GeneralConfigConstVal.BLACK_COLOR);
        m_GunBottom.Color = GeneralSetting.Color(GeneralConfigConstVal.BLACK_1_COLOR);
    }
}
