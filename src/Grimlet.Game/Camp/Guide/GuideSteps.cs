namespace Grimlet.Game;

/// <summary>The old woman settles in.</summary>
public sealed class CampNewGuidOne : CampNewGuidBase
{
    protected override void EndCampStep()
    {
        base.EndCampStep();
        Panel.FreshForStepIconState(true);
    }
}

/// <summary>The mason raises the wall.</summary>
public sealed class CampNewGuidThree : CampNewGuidBase
{
    protected override void AfterOpening() => Build(Guide.GetBuidWallPoss(), () => Panel.FreshCampLvState(true), () => AddPlot(1, Finish));
}

/// <summary>The trader arrives; upkeep and the survivors' tasks begin.</summary>
public sealed class CampNewGuidFour : CampNewGuidBase
{
    protected override void AfterOpening()
    {
        Panel.FreshRecycleAndResState(true);
        AddPlot(1, Finish);
    }

    protected override void EndCampStep()
    {
        base.EndCampStep();
        Survivors.ResetConsumeTime();
        Panel.FreshAllNpcTaskState();
    }
}

/// <summary>The inventor arrives; the bonfire is lit, and the horde takes notice.</summary>
public sealed class CampNewGuidFive : CampNewGuidBase
{
    protected override void AfterOpening()
    {
        Panel.FreshFiveStepIconState(true);
        AddPlot(1, Finish);
    }

    protected override void EndCampStep()
    {
        base.EndCampStep();
        Camp.CalcCampFightTimeAndSaveData();
        Camp.CampBoneFireActStart();
    }
}

/// <summary>The boy goes missing.</summary>
public sealed class CampNewGuidSix : CampNewGuidBase;

/// <summary>The boy is back. Here the badge comes between the two dialogues.</summary>
public sealed class CampNewGuidSeven : CampNewGuidBase
{
    public override void BrageClose() => AddPlot(1, Finish);

    protected override void AfterOpening() => AddBrage();

    protected override void EndCampRender() => DestroySelf();
}

/// <summary>The cook sets up his stall.</summary>
public sealed class CampNewGuidEight : CampNewGuidBase
{
    private static readonly Vector3 s_stallPosition = new(5, -26, 0);

    protected override void AfterOpening() => Build([s_stallPosition], () => Panel.FreshCakeBuild(true), () => AddPlot(1, Finish));

    protected override void EndCampStep()
    {
        base.EndCampStep();
        Camp.CampCookActStart();
    }
}

/// <summary>The rescue team answers.</summary>
public sealed class CampNewGuidNine : CampNewGuidBase;

/// <summary>A lost photo is found.</summary>
public sealed class CampNewGuidTenToFifteen : CampNewGuidBase;
