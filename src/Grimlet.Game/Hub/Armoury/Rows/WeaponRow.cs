namespace Grimlet.Game;

/// <summary>What the rows of guns, second weapons and pets share. Rows are pooled, so one is given many items in turn.</summary>
public abstract class WeaponRow : Widget
{
    protected const int TipWrongKind = 1001;
    protected const int TipNoNextLevel = 1004;

    /// <summary>The share of what the player holds that a next level may cost for a long press to go on.</summary>
    private const double PettyShare = 0.1;

    [Bind] private Node m_EffectPos = null!;

    public Node EffectPos => m_EffectPos;

    public bool IsNew => Weapons.GetWeaponOpenState(WeaponName) == WeaponStateConstVal.NEW;

    protected ItemItem Item { get; private set; } = null!;

    protected WeaponList List { get; private set; } = null!;

    protected string WeaponName => Item.name;

    [Bind] protected Image WeaponIcon { get; private set; } = null!;

    [Bind] protected QualityGlow Glow { get; private set; } = null!;

    protected double[]? UnlockPrice => Upgrades.UnlockPrice(Item);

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

    /// <summary>
    /// A tap levels up once, and a long press for as long as the player can pay. Only the gun in hand may take all that he holds: with the
    /// others, the press ends where a level costs a good part of it.
    /// </summary>
    protected void LevelUpWhileHeld(Button button, Action levelUp)
    {
        var press = button.Node.Require<OnButtonPressed>();
        press.m_ClickAction = levelUp;
        press.m_PressAction = () =>
        {
            int level = GetCurLv();
            levelUp();
            return GetCurLv() > level && NextLevelCostsAtMost(WeaponName == Weapons.GetCurMainWeapon() ? 1 : PettyShare);
        };
    }

    private bool NextLevelCostsAtMost(double share) =>
        Weapons.GetLevelUpCost(Item) is [var currency, var price, ..] && price <= share * Inventory.GetItem((int)currency);
}
