namespace Grimlet.Game;

// Being killed: the effect, the drops and the fall.
public partial class Monster
{
    /// <summary>From above, a body on its back looks much like one on its feet. This tells the two apart in a crowd.</summary>
    private static readonly Color s_corpseGlaze = Color.FromBytes(0x2A, 0x24, 0x4C).WithAlpha(0.5f);

    /// <summary>The name of its own pooled death effect, if the common one will not do.</summary>
    [Tunable] public string Deadth = "";

    /// <summary>The colour of the common death effect.</summary>
    [Tunable] public Color? Blood;

    /// <summary>Heard when it is killed.</summary>
    [Tunable] public Sound? DeathSound;

    protected bool HasOwnDeathEffect => EffectConfig.EffectPath.ContainsKey(Deadth);

    /// <summary>Kills it, once.</summary>
    public virtual void OnHittedDeath(double damage, bool ingnoreEffect = false, bool hitByCarrier = false)
    {
        if (m_InDeath || IsImmune)
            return;

        Die(ingnoreEffect, hitByCarrier);
        Global.gApp.gShakeCompt.StartShake();
    }

    /// <summary>Makes copies of its own death effect in advance.</summary>
    public void CacheDeadthEffect(int initCount)
    {
        if (HasOwnDeathEffect)
            Global.gApp.gGameCtrl.EffectCache.CacheEffect(Deadth, initCount, EffectConfig.SpecialDeadtLimitCount);
    }

    /// <summary>A kind extends this with what it leaves behind.</summary>
    protected virtual void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        // A blast covers the burst of whatever it kills, but a boss goes out with a bang of his own.
        if (!ingnoreEffect || IsBoss)
            ShowDeathEffect(hitByCarrier);
        Arena.Play(DeathSound);
        SetAnimFloat(MonsterAnim.SpeedSymbol, 1f);
        PlayAnim(MonsterAnim.Death);
        DropLoot();
        DeadthSimple();
        SetMeshColor(s_corpseGlaze);

        // Whoever ends the fight may fall beside the screen, and the hero is safe now.
        if (IsBoss && Arena.Scene is { Ended: true })
            Global.gApp.gCamCompt.GlanceAt(Node.Position);
    }

    protected EffectNode? ShowDeathEffect(bool hitByCarrier)
    {
        string name = HasOwnDeathEffect ? Deadth : hitByCarrier ? EffectConfig.DeadEffect1 : EffectConfig.DeadEffect;
        var effect = Arena.ShowPooled(name, Node.Position);
        effect?.Node.GetInChildren<Particles>()?.Color = Blood;
        if (!HasOwnDeathEffect)
            effect?.Node.LocalScale = EffectScale;
        return effect;
    }

    private void DropLoot()
    {
        if (Arena.Scene is not { } scene)
            return;

        var props = scene.GetPropMgr();
        var position = Node.Position;
        if (m_MonsterItem.dropCoinCount > 0)
            props.AddGold(position, m_MonsterItem.dropCoinCount);
        props.AddProp(position, m_MonsterItem.dropId, scene.GetPassData());
        if (m_Wave is not null)
            props.AddPropFightBuff(position, m_Wave.Guid());
        if (m_MonsterItem.SourceDrop > 0)
            scene.GetPassResDropMgr().AddPropByMonster(m_MonsterItem.SourceDrop, position);
    }
}
