namespace Grimlet.Game;

/// <summary>Something that has happened or not, described by one text at every length.</summary>
public abstract class MilestoneFilter(int tipId) : BaseFilter
{
    public override string GetUnfinishTips(float[] condition) => Tip.Text(tipId, condition.ElementAtOrDefault(1));

    public override string GetTinyUnfinishTips(float[] condition) => GetUnfinishTips(condition);

    public override string GetMiddleUnfinishTips(float[] condition) => GetUnfinishTips(condition);

    public override string GetLeftTips(float[] condition) => GetUnfinishTips(condition);
}

/// <summary>The first purchase has been made.</summary>
public sealed class FirstPurchaseFilter() : MilestoneFilter(tipId: 3092)
{
    public override bool Filter(float[] condition) => GetDefault(condition) == 1;

    public override double GetDefault(float[] condition) => Misc.FirstPurchase;
}

/// <summary>Never met: the item comes from an offer.</summary>
public sealed class PurchaseFilter() : MilestoneFilter(tipId: 3093)
{
    public override double GetDefault(float[] condition) => Misc.FirstPurchase;
}

/// <summary>Never met: the item comes from the camp.</summary>
public sealed class CampFilter() : MilestoneFilter(tipId: 4254);

/// <summary>A step of the camp's guide is finished.</summary>
public sealed class FinishCampStepFilter() : MilestoneFilter(tipId: 4477)
{
    public override bool Filter(float[] condition) => Managers.GetCampGuidMgr().GetStepFinished((int)condition[1]);
}

/// <summary>A story branch is won.</summary>
public sealed class FinishBranchPassIdFilter() : MilestoneFilter(tipId: 4484)
{
    private const int m_BranchInitId = 400000;

    public override bool Filter(float[] condition) => Passes.CheckBranchPassEnterd(m_BranchInitId + (int)condition[1]);
}
