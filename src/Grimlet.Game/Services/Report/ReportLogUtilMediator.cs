namespace Grimlet.Game;

/// <summary>The click report, in the form that panels use.</summary>
public static class ReportLogUtilMediator
{
    public static void SendClickLog(ClickEnum clickEnum) => ReportLogUtil.instance.SendClickLog(clickEnum);

    public static void SendClickLog(int clickEnum) => ReportLogUtil.instance.SendClickLog(clickEnum);
}
