/*
 * Trigger contacts keep a list of the monsters in the zone, and OnUpdate turns its length into
 * damage once per DamageTime. AddDamage lowers the health, calls the subclass's DestroyByMonster
 * when it reaches zero, and reports the new share to listeners and the CrystalCtrl. Init must come
 * first: until then the health is zero and the crystal counts as destroyed.
 */
namespace Grimlet.Game;

/// <summary>Something to guard. At each bite it loses a point of health for every ordinary monster in its zone.</summary>
public abstract class BaseCrystal : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>Seconds between two bites.</summary>
    [Tunable] public float DamageTime = 1f;

    /// <summary>Its full health.</summary>
    [Tunable] public float MaxHp = 100f;

    [Bind] private Node m_HpNode = null!;
    [Bind("Collision/Broken")] private Node m_Broken = null!;
    [Bind("Collision/Unbroken ")] private Node m_Unbroken = null!;

    private readonly List<Monster> m_DamageMonster = [];
    private CrystalCtrl? m_CrystalCtrl;
    private float m_CurTime;
    private float m_CurHp;
    private int m_Guid;

    /// <summary>Whether monsters bite it where the player does not see it.</summary>
    public bool CallsForHelp => m_DamageMonster.Count > 0 && !GetICrystalDestroyed() && !Sight.IsClear(Node.Position);

    public virtual void Init(CrystalCtrl crystalCtrl, int guid)
    {
        m_CurHp = MaxHp;
        m_CrystalCtrl = crystalCtrl;
        m_Guid = guid;
        ShowBroken(false);
        BroadCurHpPercent();
    }

    public virtual void AddDamage(float damage)
    {
        if (GetICrystalDestroyed())
            return;

        m_CurHp = Math.Max(0f, m_CurHp - damage);
        // A bite with nobody in the zone still comes here with 0: it reports the health but does
        // not flash.
        if (damage > 0f)
            m_Unbroken.GetInChildren<MeshRenderer>()?.FlashOnce(Color.Red);
        // Reached once for each break, as a broken crystal returns above. DestroyByMonster runs
        // before the last health report, whose share is then 0.
        if (GetICrystalDestroyed())
            DestroyByMonster();
        BroadCurHpPercent();
    }

    public bool GetICrystalDestroyed() => m_CurHp <= 0f;

    public float GetCurHp() => m_CurHp;

    public float GetMaxHp() => MaxHp;

    public int GetGuid() => m_Guid;

    public void BroadCurHpPercent()
    {
        Events.Broadcast(MsgIds.CrystalHp, m_Guid, m_HpNode, m_CurHp / MaxHp);
        m_CrystalCtrl?.TotalHpChanged();
    }

    public void BroadDestroy()
    {
        Events.Broadcast(MsgIds.CrystalDestroy, Node);
        ShowBroken(true);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.TouchingMonster() is { } monster && monster.GetIsNormalMonster() && !m_DamageMonster.Contains(monster))
            m_DamageMonster.Add(monster);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.TouchingMonster() is { } monster)
            m_DamageMonster.Remove(monster);
    }

    protected abstract void DestroyByMonster();

    protected override void OnUpdate()
    {
        // A monster may die without leaving the trigger, so the dead are dropped before the rest
        // are counted.
        m_DamageMonster.RemoveAll(static monster => monster.InDeath);
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= DamageTime)
            return;

        // Keeps the surplus so that bites do not drift: with a DamageTime of 1, a timer at 1.03
        // bites and goes on from 0.03. It also runs while the zone is empty, so a newcomer's first
        // bite can come sooner than DamageTime.
        m_CurTime -= DamageTime;
        AddDamage(m_DamageMonster.Count);
    }

    private void ShowBroken(bool broken)
    {
        m_Broken.Active = broken;
        m_Unbroken.Active = !broken;
    }
}
