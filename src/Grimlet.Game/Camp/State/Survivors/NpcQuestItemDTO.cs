namespace Grimlet.Game;

/// <summary>A survivor's slot in the camp with the task that it carries, or an achievement chain with its current step.</summary>
public class NpcQuestItemDTO
{
    public const int NoTask = -1;
    public const int Unpaired = -1;

    /// <summary>Empty in an achievement chain.</summary>
    public string npcId = "";

    public int npcQuestId;

    /// <summary>One of <see cref="NpcState"/>.</summary>
    public int state;

    public double cur;

    /// <summary>The drop record that gathers this slot's hearts.</summary>
    public int lockRedHeartIndex;

    /// <summary>The drop record that gathers this worker's premium currency.</summary>
    public int lockWorkerIndex;

    public NpcQuestItemDTO()
    {
    }

    /// <summary>A slot without a task.</summary>
    public NpcQuestItemDTO(string npcId)
    {
        this.npcId = npcId;
        npcQuestId = NoTask;
        lockRedHeartIndex = Unpaired;
        lockWorkerIndex = Unpaired;
    }

    /// <summary>A slot with a running task.</summary>
    public NpcQuestItemDTO(string npcId, int npcQuestId) : this(npcId)
    {
        this.npcQuestId = npcQuestId;
        state = NpcState.OnGoing;
    }

    /// <summary>How far it shows as done. A finished task stays full, though its goods may have been spent since.</summary>
    public double ShownProgress(double target) => state is NpcState.UnReceived or NpcState.Received ? target : cur;

    public void SetRedHeartIndex(int index) => lockRedHeartIndex = index;
}
