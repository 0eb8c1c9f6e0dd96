namespace Grimlet.Game;

/// <summary>A rescue, once a fight: when a boss shows or the hero is nearly dead, a maniac leaps in and he is healed.</summary>
public sealed class ManiacTrigger : PetTriggerBase
{
    /// <summary>Seconds from the pet's arrival to the second dialogue.</summary>
    [Tunable] public float NextPlotTime = 3f;

    /// <summary>The factor on the summoned pet's damage.</summary>
    [Tunable] public float DamageInc = 1f;

    /// <summary>The dialogue before the pet comes; 0 for none.</summary>
    [Tunable] public int Plot1;

    /// <summary>The dialogue before the hero is healed; 0 for none.</summary>
    [Tunable] public int Plot2;

    /// <summary>The monster whose coming into view sets the rescue off.</summary>
    [Tunable] public int BossId = 20022;

    private readonly Subscriptions m_Listeners = new();
    private bool m_State;
    private bool m_HasTriggerAct;
    private bool m_NeedPet;
    private float m_CurTime;
    private Monster? m_Monster;

    public void TriggerPet()
    {
        if (PetTriggerTimes <= 0 || m_NeedPet || m_HasTriggerAct)
            return;

        m_HasTriggerAct = true;
        FightScene.Current.Pause();
        AddPlot(Plot1, Plot1End);
    }

    protected override void OnStart()
    {
        m_Listeners.Add(MsgIds.MainRoleHpChange, RoleHpChanged);
        m_Listeners.Add(MsgIds.CreateMonster, CreateMonster);
    }

    protected override void OnDestroy() => m_Listeners.Clear();

    protected override void OnUpdate()
    {
        WatchBoss();
        if (m_State)
            CountDown();
        else if (m_NeedPet)
            GeneratePet();
    }

    private void CreateMonster(Monster monster)
    {
        if (monster.GetMonsterId() != BossId)
            return;

        m_Monster = monster;
        WatchBoss();
    }

    private void RoleHpChanged(float hp, float maxHp)
    {
        if (hp <= 1f)
            TriggerPet();
    }

    private void WatchBoss()
    {
        // The dialogue would cover the boss's entrance, during which it could not be tapped away.
        if (!m_Monster.IsAlive() || !m_Monster.InCameraView || m_Monster.Node.Get<AIBossShow3001>() is not null)
            return;

        m_Monster = null;
        TriggerPet();
    }

    private void CountDown()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime < NextPlotTime)
            return;

        m_State = false;
        FightScene.Current.Pause();
        AddPlot(Plot2, Plot2End);
    }

    private void Plot1End()
    {
        FightScene.Current.Resume();
        GeneratePet();
    }

    private void Plot2End()
    {
        FightScene.Current.Resume();
        FightScene.Current.GetMainPlayerComp().GetPlayerData().AddFullHp();
    }

    private void GeneratePet()
    {
        var bornNode = FightScene.Current.GetOutCameraBornNodes().FirstOrDefault(node => node.GetIsOutMap());
        m_NeedPet = bornNode is null;
        if (bornNode is null)
            return;

        m_CurTime = 0f;
        PetTriggerTimes--;
        m_State = true;
        if (PlotPetName != PetName.Maniac)
            Log.Warning($"{Node.Path} names the pet {PlotPetName}, which cannot leap in. The maniac comes instead.");

        var pet = FightScene.Current.GetMainPlayerComp().ChangePet(nameof(PetName.Maniac), PetKepptTime);
        pet.GetAll<PetBaseAct>().ForEach(act => act.SetDamageCoefficient(DamageInc));
        pet.Require<ManiacAtkState>().SetTriggerType(PetAtkState.TriggerSkillType.Second);
        pet.Require<ManiacPursueState>().SetCheckAtkImmediately();
        pet.Position = bornNode.Node.Position.WithZ(0f);
    }
}
