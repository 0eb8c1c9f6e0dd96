namespace Grimlet.Game;

/// <summary>
/// A gem that drops a turret by the hero. Its numbers are the seconds between drops and the seconds that each turret stays.
/// </summary>
/// <param name="turretPath">The turret's template.</param>
/// <param name="headStart">Seconds already counted towards the first drop, so that several gems do not drop together.</param>
public abstract class TurretGem(string turretPath, float headStart) : BaseInlaidSkill
{
    private const string HolderPath = "Prefabs/Support/SupportAnimNode";
    private const float DropTime = 2.4f;
    private const float DropDistance = 0.8f;

    private float m_CurTime = headStart;

    public override void Update(float dtTime)
    {
        m_CurTime += dtTime;
        if (m_CurTime < Params[0])
            return;

        m_CurTime -= Params[0];
        GenerateTurret(turretPath, Params[1]);
    }

    private static void GenerateTurret(string path, float keepTime)
    {
        if (Hero is not { } hero)
            return;

        var app = Global.gApp;
        var spot = hero.Node.Position + hero.Node.AxisY * DropDistance;
        var holder = app.gResMgr.InstantiateObj(HolderPath, app.gBulletNode);
        holder.Position = spot;
        var turret = app.gResMgr.InstantiateObj(path, holder.Find("FireTurretNode"));
        DelayCallBack.On(holder, DropTime, () =>
        {
            turret.SetParent(app.gBulletNode, keepWorldPose: true);
            turret.Position = spot;
            turret.GetInChildren<S_FireTurret>()?.StartBorn(keepTime);
            holder.Destroy();
        });
    }
}
