namespace Grimlet.Game;

/// <summary>A grenade that freezes, for as long as its knock-back time says.</summary>
public sealed class IceHgrenadeBullet : GrenadeBullet
{
    private const float Fuse = 0.04f;

    /// <summary>The freeze of common monsters; all others get the plain one.</summary>
    [Tunable] public AiBuffType HitMonsterBuff = AiBuffType.FrozenA;

    protected override void Hurt(Monster monster)
    {
        monster.OnHit_Simple(GetDamage(monster), Node);
        monster.AddBuff(monster.GetIsNormalMonster() ? HitMonsterBuff : AiBuffType.FrozenA, BackTime, -1);
    }

    protected override void EndCall()
    {
        HorizontalSpeed = HorizontalG = 0f;
        DelayCallBack.On(Node, Fuse, DelayExplode);
    }

    private void DelayExplode()
    {
        base.EndCall();
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.IceIhgrenade);
    }
}
