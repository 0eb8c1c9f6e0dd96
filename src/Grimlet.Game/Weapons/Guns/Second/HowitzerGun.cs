namespace Grimlet.Game;

/// <summary>Fires one shell ahead, or several in a ring around the hero. It starts unloaded.</summary>
public sealed class HowitzerGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WHowitzer;

    protected override void InitAutomatic() => m_CurTime = 0f;

    protected override void InstanceNormalBullet(bool synScaleToEffect = false)
    {
        int count = CurrentFan.Size;
        for (int i = 0; i < count; i++)
        {
            var shell = GetBullet();
            shell.Init(GetDamage(), Muzzle);
            if (count == 1)
                return;

            shell.Node.Position = Hero.Node.Position.WithZ(0f);
            shell.Node.Angle = 360f * i / count;
        }
    }
}
