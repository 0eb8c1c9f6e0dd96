using System.Globalization;

namespace Grimlet.Game;

// What it has dropped on the ground, and what a worker has dug up.
public partial class NpcBehavior
{
    private const float DropRadius = 1.2f;
    private const float ShortDelay = 0.3f;

    /// <summary>How many of its drops lie on the ground, by item id.</summary>
    private readonly Dictionary<int, int> m_DropResMap = [];

    private NpcRedHeartItemDTO? m_ShownRecord;
    private WorkerRewardNode? m_WorkerRewardNode;
    private bool m_FreshNpcDropInfo;
    private bool m_FreshNpcDropInfoWidthDelay = true;

    private NpcRedHeartItemDTO? HeartRecord => Survivors.GetRedHeartByIndex(m_TaskItem.lockRedHeartIndex);

    private int DiamondsReady => Survivors.GetRedHeartByIndex(m_TaskItem.lockWorkerIndex)?.dropDiamondNum ?? 0;

    /// <summary>A random point at its feet.</summary>
    public Vector3 GetHeartPos() => Node.Position + (Maths.Direction(Rng.Range(-180f, 180f)) * Rng.Range(-DropRadius, DropRadius)).WithZ();

    /// <summary>Shows a worker's find at once, and its drops at the next frame.</summary>
    public void FreshDropInfo(bool withDelay)
    {
        m_FreshNpcDropInfo = true;
        m_FreshNpcDropInfoWidthDelay = withDelay;
        FreshWorkerDrop();
    }

    /// <summary>Lets the drops fall that have come due.</summary>
    public void FreshDropRedHeartData()
    {
        if (HeartRecord is not { } record)
            return;

        int before = record.curDropResNum;
        Survivors.DtFreshDropRedHeartInfo(record);
        if (record.curDropResNum != before)
            FreshDropRedHeart();
    }

    /// <summary>Shows the drops that have no icon yet, each after a delay between the two.</summary>
    public void FreshDropRes(float startDelayTime, float endDelayTime)
    {
        if (CampsiteUI.Current is not { } panel)
            return;

        ForgetOtherRecord(panel);
        if (HeartRecord is not { } record)
            return;

        var picks = panel.GetHeartRecordTool();
        picks.Flush(true);
        foreach (var (key, count) in record.dropRes)
        {
            int dropId = int.Parse(key, CultureInfo.InvariantCulture);
            for (m_DropResMap.TryAdd(dropId, 0); m_DropResMap[dropId] < count; m_DropResMap[dropId]++)
            {
                float delay = endDelayTime > 0f ? Rng.Range(startDelayTime, endDelayTime) : Rng.Range(0f, CampDropRes.LongestDelay);
                panel.DropField.Lay(dropId, GetHeartPos(), delay, this, PickNpcDropResHeart);
            }

            void PickNpcDropResHeart()
            {
                m_DropResMap[dropId]--;
                picks.AddNpcHeartInfo(record, dropId);
            }
        }
    }

    public void RespondClickWorkerDiamond(Vector3 showPosition)
    {
        Survivors.AddDiamond(m_TaskItem.lockWorkerIndex, showPosition);
        FreshWorkerDrop();
        PlayIdle();
    }

    private void FreshDropsIfDue()
    {
        if (!m_FreshNpcDropInfo)
            return;

        m_FreshNpcDropInfo = false;
        FreshDropRedHeart();
        m_FreshNpcDropInfoWidthDelay = true;
    }

    private void FreshDropRedHeart() => FreshDropRes(0f, m_FreshNpcDropInfoWidthDelay ? ShortDelay : 0f);

    /// <summary>When slots are paired anew, its old record's drops are shown by whoever has that record now.</summary>
    private void ForgetOtherRecord(CampsiteUI panel)
    {
        if (m_ShownRecord == HeartRecord)
            return;

        m_ShownRecord = HeartRecord;
        panel.DropField.Withdraw(this);
        m_DropResMap.Clear();
    }

    private void FreshWorkerDrop()
    {
        m_WorkerRewardNode?.Node.Destroy();
        m_WorkerRewardNode = null;
        if (DiamondsReady < 1)
            return;

        PlayIdle();
        m_WorkerRewardNode = CreateMark<WorkerRewardNode>(Wndid.WorkerRewardNode);
        m_WorkerRewardNode.Init(this, m_TaskUiNode, DiamondsReady);
        m_WorkerRewardNode.Node.Active = !m_LockNpc;
    }
}
