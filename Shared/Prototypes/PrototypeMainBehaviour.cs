namespace Quandrel.Prototype;

using Quandrel.Runtime;

/// <summary>The host's part in the level being played. It is there before the level's scene is, and goes when the level ends.</summary>
public sealed class PrototypeMainBehaviour : Component
{
    private IPrototypeController? _prototypeController;

    private sealed class Latest : IWorldSystem
    {
        public PrototypeMainBehaviour Behaviour = new();

        public void Attach(World world) { }
    }

    /// <summary>
    /// The latest one. A scene that nobody hosts, because it is only looked at, finds one for which it is the first attempt at level 1, and
    /// whose end changes nothing.
    /// </summary>
    public static PrototypeMainBehaviour Instance => World.Current.Get<Latest>().Behaviour;

    /// <summary>Somebody plays here. A scene that is only looked at keeps no records.</summary>
    public bool IsPlayed { get; private set; }

    /// <summary>The first level is 1.</summary>
    public int Level { get; private set; } = 1;

    /// <summary>How often this level was lost or left before.</summary>
    public int Attempts { get; private set; }

    /// <summary>Somebody has said already that it is over.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>Nothing can take the victory away any more, though the level may still go on for a while.</summary>
    public bool IsWon { get; private set; }

    public void Initialize(IPrototypeController prototypeController)
    {
        _prototypeController = prototypeController;
        (IsPlayed, Level, Attempts) = (true, Math.Max(1, prototypeController.Level), prototypeController.Attempts);
    }

    /// <summary>
    /// Said as soon as a victory is certain, before it is celebrated: whoever leaves or closes the window meanwhile has won all the same. A
    /// victory screen says it, too.
    /// </summary>
    public void Win() => IsWon = true;

    /// <summary>For a game whose next level comes without another scene: whoever leaves begins there next time.</summary>
    public void GoOn()
    {
        Level++;
        _prototypeController?.LevelPassed();
    }

    /// <summary>Every level ends with this call.</summary>
    /// <param name="completed">The next level follows; otherwise the same one again, unless it was won before.</param>
    /// <param name="returnToGameSelection">Nothing follows: the player has had enough for now.</param>
    public void EndLevel(bool completed, bool returnToGameSelection)
    {
        if (_prototypeController is null) return;
        _prototypeController.LevelEnded(completed || IsWon, returnToGameSelection);
        HasEnded = true;
        Object.Destroy();
    }

    /// <summary>Where nobody plays, a figure keeps what it came with.</summary>
    public void DressPlayer(Transform figure, CancellationToken ct) => _prototypeController?.DressPlayer(figure, ct);

    public void LightFeedback() => _prototypeController?.LightFeedback();

    /// <summary>It is remembered until the next level comes, and the host must not be.</summary>
    protected override void OnDestroyed() => _prototypeController = null;

    protected override void OnCreated() => World.Current.Get<Latest>().Behaviour = this;
}
