/*
 * Switches one screen between two tabs, each backed by a node that lists its own rows. Both tab
 * handlers go through Select, which moves the selection and tells whether anything changed; only
 * on a change does one node show its items while the other disables them. The one-time setup
 * prepares both nodes and then opens the goods tab.
 */
namespace Grimlet.Game;

/// <summary>The camp's trading post: goods for hearts on one tab, super states for guns on the other.</summary>
public sealed class WeaponRaiseUI : RaiseScreen
{
    [Bind] private UpgradeTab m_WeaponTab = null!, m_MatExchangeTab = null!;
    [Bind] private WeaponRaiseNode m_WeaponNode = null!;
    [Bind] private MatExchangeNode m_ExchangeNode = null!;

    public void OnMainWeapon()
    {
        if (!Select(m_WeaponTab))
            return;

        m_WeaponNode.ShowItems();
        m_ExchangeNode.DisableItems();
    }

    public void OnExChangeMat()
    {
        if (!Select(m_MatExchangeTab))
            return;

        m_WeaponNode.DisableItems();
        m_ExchangeNode.ShowItems();
    }

    protected override void InitOnceInfo()
    {
        m_WeaponNode.Init(Listeners);
        m_ExchangeNode.Init(Listeners);
        m_WeaponTab.Button.OnClick(OnMainWeapon);
        m_MatExchangeTab.Button.OnClick(OnExChangeMat);
        // Comes after both Init calls, because a switch of tabs reaches into both nodes at once.
        OnExChangeMat();
    }

    private bool Select(UpgradeTab tab)
    {
        if (tab.IsSelected)
            return false;

        m_WeaponTab.IsSelected = tab == m_WeaponTab;
        m_MatExchangeTab.IsSelected = tab == m_MatExchangeTab;
        return true;
    }
}
