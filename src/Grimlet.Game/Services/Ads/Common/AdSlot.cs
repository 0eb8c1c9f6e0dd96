namespace Grimlet.Game;

/// <summary>The loading state of one ad unit, and the times that its report rows measure from.</summary>
/// <param name="kind">The kind of ad.</param>
/// <param name="lostLoad">What the log says when a load has been given up.</param>
public class AdSlot(AdKind kind, string lostLoad = "")
{
    /// <summary>Failed loads in a row that are retried at once; after them the ad timer takes over.</summary>
    public const int MaxRetries = 3;

    /// <summary>Requests that a load under way may refuse before it counts as lost.</summary>
    public const int MaxRefusals = 5;

    private int m_Refusals;
    private long m_LoadSentAt;
    private long m_RequestCalledAt;
    private long m_ShowCalledAt;

    /// <summary>Whole seconds since 1970 in UTC.</summary>
    public static long Now => (long)Math.Round((Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);

    public AdKind Kind { get; } = kind;

    public bool IsLoading { get; private set; }

    public int RetryCount { get; private set; }

    /// <summary>Where the last showing was asked for.</summary>
    public AdPlace Place { get; set; }

    public int SecondsSinceLoadSent => Since(m_LoadSentAt);

    /// <summary>Notes a call of the request operation, and returns the seconds since the one before.</summary>
    public int NoteRequestCall() => Lap(ref m_RequestCalledAt);

    /// <summary>Notes a call of the show operation, and returns the seconds since the one before.</summary>
    public int NoteShowCall() => Lap(ref m_ShowCalledAt);

    public void CountAttempt(bool isRetry) => RetryCount = isRetry ? RetryCount + 1 : 0;

    public void StartLoading()
    {
        IsLoading = true;
        m_LoadSentAt = Now;
    }

    public void StopLoading()
    {
        IsLoading = false;
        m_Refusals = 0;
    }

    /// <summary>Whether a load under way refuses one more request. A load that never reports back is given up in the end.</summary>
    public bool RefusesRequest()
    {
        if (IsLoading && ++m_Refusals > MaxRefusals)
        {
            StopLoading();
            SdkIntegrateManager.Log($"{lostLoad} to: {IsLoading}");
        }
        return IsLoading;
    }

    private static int Since(long time) => time < 1 ? 0 : (int)(Now - time);

    private static int Lap(ref long time)
    {
        int seconds = Since(time);
        time = Now;
        return seconds;
    }
}
