namespace Grimlet.Game;

/// <summary>The gate that monsters try to reach: it swallows them and reports each to the objective.</summary>
public sealed class TowerBorder : Component, ITriggerEnter
{
    /// <summary>The kinds that it takes; empty for all.</summary>
    [Tunable] private int[] m_MonsterIds = [];

    public void OnTriggerEnter(Collider other)
    {
        if (other.TouchingMonster() is not { } monster || m_MonsterIds.Length > 0 && !m_MonsterIds.Contains(monster.GetMonsterId()))
            return;

        var flash = Global.gApp.gResMgr.InstantiateObj(EffectConfig.Guai_Chuansong, Global.gApp.gBulletNode);
        flash.Position = monster.Node.Position;
        flash.LocalScale = Vector3.One / monster.Node.Scale;
        Events.Broadcast(MsgIds.MonsterEnterTowerArea, monster.GetMonsterId(), monster);
        monster.OnHittedDeathByEndBorder();
    }
}
