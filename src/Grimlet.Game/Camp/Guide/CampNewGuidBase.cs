namespace Grimlet.Game;

/// <summary>The script of one guide step, which lives on the camp panel while it runs. Every step opens with its first dialogue.</summary>
public abstract class CampNewGuidBase : Component
{
    private CampStepItem m_CampStepItem = null!;

    protected static CampGuidMgr Guide => Managers.GetCampGuidMgr();

    protected CampsiteUI Panel => Node.Require<CampsiteUI>();

    /// <summary>Adds the script of a step to the camp panel's node.</summary>
    public static CampNewGuidBase AddTo(Node panel, int step) => step switch
    {
        0 => panel.Add<CampNewGuidOne>(),
        1 => panel.Add<CampNewGuidTwo>(),
        2 => panel.Add<CampNewGuidThree>(),
        3 => panel.Add<CampNewGuidFour>(),
        4 => panel.Add<CampNewGuidFive>(),
        5 => panel.Add<CampNewGuidSix>(),
        6 => panel.Add<CampNewGuidSeven>(),
        7 => panel.Add<CampNewGuidEight>(),
        8 => panel.Add<CampNewGuidNine>(),
        _ => panel.Add<CampNewGuidTenToFifteen>(),
    };

    public CampStepItem GetCampStepItem() => m_CampStepItem;

    public void StartCampStep(int step)
    {
        m_CampStepItem = Tables.CampStepConfig.items[step];
        AddPlot(0, AfterOpening);
    }

    /// <summary>The window of its badge has closed.</summary>
    public virtual void BrageClose() => DestroySelf();

    /// <summary>Goes on from the first dialogue; a step that is only a story ends there.</summary>
    protected virtual void AfterOpening() => Finish();

    /// <summary>Records the step as finished, and starts what it has opened.</summary>
    protected virtual void EndCampStep() => Guide.StepGuidEnd();

    /// <summary>Takes leave: with its badge if it has one.</summary>
    protected virtual void EndCampRender()
    {
        if (m_CampStepItem.brageId > 0)
            AddBrage();
        else
            DestroySelf();
    }

    protected void Finish()
    {
        EndCampStep();
        EndCampRender();
    }

    protected void AddPlot(int index, Action endCallBack)
    {
        if (index >= m_CampStepItem.dialogue.Length)
        {
            endCallBack();
            return;
        }

        DialogueUI.Play(m_CampStepItem.dialogue[index], WhileAlive(endCallBack));
    }

    protected void AddBrage()
    {
        CampGuidMgr.GrantBadge(m_CampStepItem);
        Panels.OpenPanel(Wndid.CampBadgeSuccessUI, this);
    }

    /// <summary>Raises dust at the spots, one a frame, and shows what stands there when it has settled.</summary>
    protected void Build(IReadOnlyList<Vector3> spots, Action show, Action then)
    {
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.CampbuildClip);
        Panel.Unveil(WhileAlive(show), WhileAlive(then));
        StartRoutine(RaiseDust());

        IEnumerable<Wait> RaiseDust()
        {
            foreach (var spot in spots)
            {
                Panel.ShowEffect(EffectConfig.Build_1, spot);
                yield return Wait.NextFrame;
            }
        }
    }

    /// <summary>Ends the script, and lets an achievement that waited for it have its turn.</summary>
    protected void DestroySelf()
    {
        Destroy();
        Panel.NextAchievement()?.Invoke();
    }

    private Action WhileAlive(Action action) => () =>
    {
        if (this.IsAlive())
            action();
    };
}
