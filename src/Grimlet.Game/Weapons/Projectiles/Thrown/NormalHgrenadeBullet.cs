namespace Grimlet.Game;

/// <summary>A hand grenade, which may also stun every monster of the fight.</summary>
public sealed class NormalHgrenadeBullet : GrenadeBullet
{
    /// <summary>The sound of the explosion.</summary>
    [Tunable] public Sound? ExplodeClip;

    /// <summary>Seconds of the stun; 0 for none.</summary>
    [Tunable] public float DizzTime;

    protected override void Hurt(Monster monster)
    {
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEffect(monster, forceToEmeny: true);
    }

    protected override void EndCall()
    {
        base.EndCall();
        Global.gApp.gAudioSource.PlayOneShot(ExplodeClip);
        if (DizzTime > 0f)
            AddDizzBuff();
    }

    private void AddDizzBuff()
    {
        Global.gApp.gResMgr.InstantiateObj(EffectConfig.DizzUIEffect, Panels.GetUiCanvasTsf()).MoveToFirst();
        foreach (var monster in FightScene.Current.GetWaveMgr().Monsters)
            monster.AddBuff(AiBuffType.Dizzy, DizzTime, -1);
    }
}
