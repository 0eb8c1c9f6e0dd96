namespace Grimlet.Game;

/// <summary>What the rows of guns, second weapons and pets share. Rows are pooled, so one is given many items in turn.</summary>
public abstract class WeaponRow : Widget
{
    protected const int TipWrongKind = 1001;
    protected const int TipNoNextLevel = 1004;

    private const float QuietArrow = 0.4f;

    [Bind] private Node m_EffectPos = null!;

    public Node EffectPos => m_EffectPos;

    public bool IsNew => Weapons.GetWeaponOpenState(WeaponName) == WeaponStateConstVal.NEW;

    protected ItemItem Item { get; private set; } = null!;

    protected WeaponList List { get; private set; } = null!;

    protected string WeaponName => Item.name;

    [Bind] protected Image WeaponIcon { get; private set; } = null!;

    [Bind] protected QualityGlow Glow { get; private set; } = null!;

    /// <summary>What unlocks an item that is bought rather than earned.</summary>
    protected double[]? UnlockPrice =>
        Item.opencondition is [FilterTypeConstVal.CUR_ITEM_NUM, var id, var amount, ..] ? [id, amount] : null;

    public void Init(ItemItem itemConfig, WeaponList parent)
    {
        Item = itemConfig;
        List = parent;
        Node.Name = itemConfig.name;
        UIFresh();
        Upgrades.OfferToGuide(Node, WeaponName);
    }

    public abstract void UIFresh();

    public virtual void Recycle() => Glow.Clear();

    public ItemItem GetItemConfig() => Item;

    public string GetWeaponName() => WeaponName;

    public int GetCurLv() => Weapons.GetWeaponLevel(WeaponName);

    public virtual void PlayLevelUp()
    {
        Upgrades.PlayLevelUp(m_EffectPos);
        Upgrades.Bounce(WeaponIcon.Node);
    }

    /// <summary>Marks what the player could pay for; faintly, on a row that does not call for it.</summary>
    protected static void ShowArrow(Node arrow, bool shown, bool calls)
    {
        arrow.Active = shown;
        arrow.Require<UiGroup>().Alpha = calls ? 1f : QuietArrow;
    }
}
