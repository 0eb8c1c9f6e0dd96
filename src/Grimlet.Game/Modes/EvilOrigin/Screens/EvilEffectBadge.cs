namespace Grimlet.Game;

/// <summary>The round's extra effect as an icon, marked as off while the main weapon's grade is too low for it.</summary>
public sealed class EvilEffectBadge : Widget
{
    [Bind(".")] private Button? m_Button;
    [Bind] private Image m_EffectIcon = null!, m_EffectQuality = null!;
    [Bind] private Node m_NotActive = null!;

    internal static EvilOriginExtraEffectItem? Effect =>
        Tables.EvilOriginExtraEffect.Get(Evil.GetData().m_ExtraEffectId);

    public static bool WeaponReaches(int grade) => Tables.GetItemDataByName(Weapons.GetCurMainWeapon())?.ranklevel >= grade;

    public void OnClick(Action action) => m_Button?.OnClick(action);

    /// <summary>Hides itself in a round without an effect.</summary>
    public void Show(int grade)
    {
        Node.Active = Effect is not null;
        if (Effect is not { } effect)
            return;

        m_EffectIcon.SetSprite(effect.image_icon);
        m_EffectQuality.SetSprite(GameConstVal.NumToIcon[grade]);
        m_EffectIcon.Grey = m_NotActive.Active = !WeaponReaches(grade);
    }
}
