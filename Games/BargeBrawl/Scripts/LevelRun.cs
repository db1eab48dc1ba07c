namespace Quandrel.BargeBrawl;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Time;
using Quandrel.Utils;
using R3;

/// <summary>What is known of the level that is played, for all that happens in it.</summary>
internal sealed class LevelRun(ITimeController timeController, GameId gameToRunNext) : IDisposable
{
    private readonly DateTime _startTime = timeController.UtcNow;

    /// <summary>Cameras and whoever steers.</summary>
    public CompositeDisposable Disposables { get; } = [];

    public Option<IRaft> PlayerRaft { get; set; }

    public IReadOnlyList<IRaft> EnemyRafts { get; set; } = [];

    /// <summary>Enemies that went down.</summary>
    public int KillCount { get; set; }

    public GameId GameToRunNext { get; set; } = gameToRunNext;

    public TimeSpan Duration => (timeController.UtcNow - _startTime).Duration();

    public int PlayerRaftSize => PlayerRaft.Match(static raft => raft.CurrentSize, static () => 0);

    public int PlayerCannonCount => PlayerRaft.Match(static raft => raft.CannonCount, static () => 0);

    /// <summary>The loading screen is gone, and the player stays.</summary>
    public event Action? Begins;

    public void Begin() => Begins?.Invoke();

    public void Dispose() => Disposables.Dispose();
}
