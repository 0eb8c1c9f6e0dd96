namespace Grimlet.Tools;

/// <summary>
/// Carries requests over real HTTP, in step with the game: the frame in which a request arrives waits for the server's answer, and the
/// way there and back takes game time. So a run with a server replays exactly, however busy the machine is.
/// </summary>
public sealed class ServerLine : IHttpTransport
{
    private const double QuickWaySeconds = 0.05;
    private const double SlowWaySeconds = 4;
    private const double TimeoutSeconds = 15;

    private readonly List<Flight> _flights = [];
    private IHttpTransport _http = null!;
    private double _now;

    public ServerMode Mode { get; internal set; } = ServerMode.Down;

    /// <summary>How many requests the server has carried out.</summary>
    public int Served { get; private set; }

    /// <summary>How many requests or replies never arrived.</summary>
    public int Lost { get; private set; }

    public string GameServerUrl => _http.GameServerUrl;

    public string ContentServerUrl => _http.ContentServerUrl;

    private double WaySeconds => Mode == ServerMode.Slow ? SlowWaySeconds : QuickWaySeconds;

    public Task<HttpReply> Send(HttpCall call)
    {
        var flight = new Flight(call, _now + TimeoutSeconds) { Due = _now + WaySeconds };
        _flights.Add(flight);
        return flight.Outcome.Task;
    }

    /// <summary>Takes over the requests of a game that has just been launched. Those of the game before it die with that game.</summary>
    internal void Connect(World world)
    {
        _flights.Clear();
        _http = world.Service<IHttpTransport>();
        world.Provide<IHttpTransport>(this);
    }

    internal void Advance(double seconds)
    {
        _now += seconds;
        foreach (var flight in _flights.Where(flight => flight.Due <= _now))
            MoveOn(flight);
        _flights.RemoveAll(flight => flight.Outcome.Task.IsCompleted);
    }

    /// <summary>Fails everything that is under way.</summary>
    internal void Cut()
    {
        _flights.ForEach(flight => flight.Outcome.SetResult(new HttpReply { Error = "The connection was cut." }));
        _flights.Clear();
    }

    private void MoveOn(Flight flight)
    {
        if (flight.Reply is { } reply)
        {
            flight.Outcome.SetResult(reply);
            return;
        }

        if (Mode != ServerMode.LosesRequests)
        {
            flight.Reply = _http.Send(flight.Call).Result;
            flight.Due = _now + WaySeconds;
            Served += flight.Reply.Failed ? 0 : 1;
        }

        if (Mode is ServerMode.LosesRequests or ServerMode.LosesReplies)
        {
            flight.Reply = new HttpReply { Error = "The request timed out." };
            flight.Due = flight.Deadline;
            Lost++;
        }
    }

    /// <summary>A request on its way to the server or, once it has a reply, on its way back.</summary>
    private sealed record Flight(HttpCall Call, double Deadline)
    {
        public TaskCompletionSource<HttpReply> Outcome { get; } = new();

        public double Due { get; set; }

        public HttpReply? Reply { get; set; }
    }
}
