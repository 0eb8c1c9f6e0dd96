namespace Grimlet.Game;

/// <summary>The cat's charm: a field that draws monsters and shakes coins out of them, up to a share of the fight's gold.</summary>
public sealed class LuckCatSkill1Act : PetBaseAct
{
    private const string FieldPath = "Prefabs/Common/AttractMonsterNodeLuckCat";
    private const float BeckonTime = 1.467f;
    private const float CharmTime = 4f;
    private const float RateUnit = 10000f;

    /// <summary>Shown on the cat while the field is out.</summary>
    [Tunable] public Node EffectGo = null!;

    private float m_DtTime;
    private CatSkillStep m_CatSkillStep;

    private enum CatSkillStep
    {
        None,
        Beckon,
        Charm,
    }

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    /// <summary>Coins left to give in this fight.</summary>
    public int GoldCount { get; set; }

    public int MaxGoldCount { get; private set; }

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_DtTime = pet.Item.dtime;
        EffectGo.Active = false;
        float share = GeneralSetting.Int(GeneralConfigConstVal.LUCKCAT_GOLDINC_RATE) / RateUnit;
        GoldCount = MaxGoldCount = (int)((float)FightScene.Current.GetWaveMgr().GetTotalCoinCount() * share);
    }

    public override bool CanTriggerSkill() => m_CurTime >= m_DtTime;

    public override void StartSkill()
    {
        Begin(CatSkillStep.Beckon);
        m_Pet.PlayAnim(GameConstVal.Skill01);
    }

    public override void EndSkill() => Begin(CatSkillStep.None);

    public override void MUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CatSkillStep == CatSkillStep.Beckon && m_CurTime >= BeckonTime)
            Charm();
        else if (m_CatSkillStep == CatSkillStep.Charm && m_CurTime >= CharmTime)
            m_Controller.EndFirstSkill();
    }

    /// <summary>Takes one coin from the budget; false when it is spent or the cat has gone.</summary>
    public bool DecGold()
    {
        if (!this.IsAlive() || GoldCount <= 0)
            return false;

        GoldCount--;
        return true;
    }

    private void Charm()
    {
        Begin(CatSkillStep.Charm);
        m_Pet.PlayAnim(GameConstVal.Skill02);
        var lure = Global.gApp.gResMgr.Instantiate<AttactMonsterNodeLuckCat>(FieldPath, Global.gApp.gBulletNode);
        lure.SetCharmCall(DecGold);
        lure.Node.Position = Node.Position;
        lure.Node.Destroy(CharmTime);
    }

    private void Begin(CatSkillStep step)
    {
        m_CatSkillStep = step;
        m_CurTime = 0f;
        EffectGo.Active = step == CatSkillStep.Charm;
    }
}
