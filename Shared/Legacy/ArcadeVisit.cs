namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;
using R3;

/// <summary>
/// What the small games know of the house around them. Their scenes name each other; one is open at a time, and the next one takes the
/// place of that one only. Each finds speed of time, gravity and horizon as they are everywhere, whatever the one before has done.
/// </summary>
public sealed class ArcadeVisit
{
    /// <summary>The scene of the older home, in whose tree all the games stand.</summary>
    public const string HOME = "Scenes/Home Legacy";

    private const string Group = "Arcade", KeptGroup = "Arcade, Kept";

    private readonly ReactiveProperty<ArcadeGame?> _game = new(null);
    private readonly ReactiveProperty<bool> _isOver = new(false);
    private string? _entrance;
    private WorldManners? _manners;
    private CancellationTokenSource? _change;

    public static ArcadeVisit Current => World.Current.Get<ArcadeVisit>();

    /// <summary>The game that is played; it stays the same while its scenes change. None at home.</summary>
    public ReadOnlyReactiveProperty<ArcadeGame?> Game => _game;

    /// <summary>The scene of the game that was played last, also in an earlier visit.</summary>
    public string? LastGame { get; set; }

    /// <summary>
    /// For games without an end of their own: set it once nothing is left to play, and the arcade asks whether to begin again.
    /// </summary>
    public bool IsOver { get => _isOver.Value; set => _isOver.Value = value; }

    public Observable<bool> IsOverChanges => _isOver;

    /// <summary>
    /// The hat from the wardrobe in the tree, by name, or none if that is empty; he wears it in all small games. Null: the one from home.
    /// </summary>
    public string? Hat { get; set; }

    /// <summary>The open scene makes way for itself as it was at its start: nothing of it is to be kept.</summary>
    public bool IsBeginningAgain { get; private set; }

    /// <summary>The player wants to go.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>How the arcade hides the change from one scene to the next, which is made by the function that it is given.</summary>
    public Func<Func<Task>, CancellationToken, Task>? Cover { get; set; }

    /// <summary>The key of the open scene.</summary>
    public string? Scene
    {
        get
        {
            foreach (var scene in Scenes.Loaded)
                if (Equals(scene.Group, Group)) return scene.Name;
            return null;
        }
    }

    /// <summary>A scene has taken the place of the one before.</summary>
    public event Action? SceneOpened;

    /// <summary>The player wants to look like this one, by name.</summary>
    public event Action<string>? FigureChosen;

    public void ChooseFigure(string name) => FigureChosen?.Invoke(name);

    /// <summary>Enters the scene from which all others are opened, and to which they lead back. Whoever asks calls <see cref="End"/>.</summary>
    public Task Begin(string scene, CancellationToken ct)
    {
        (_entrance, IsLeaving) = (scene, false);
        FindKept();     // loaded first, it ends last: whatever ends before still finds what all of them share
        return Change(scene, ct);
    }

    /// <summary>Replaces the open scene by another one, or by itself. Of several wishes the last one counts, and none once the player
    /// leaves.</summary>
    public async Task Open(string scene, CancellationToken ct = default)
    {
        if (IsLeaving) return;
        _change?.Cancel();
        using var change = CancellationTokenSource.CreateLinkedTokenSource(ct);
        _change = change;
        _manners?.Restore();        // the cover itself moves in game time
        try
        {
            if (Cover is { } cover) await cover(() => Change(scene, change.Token), change.Token);
            else await Change(scene, change.Token);
        }
        finally
        {
            if (ReferenceEquals(_change, change)) _change = null;
        }
    }

    /// <summary>The open scene as it was at its start.</summary>
    public void BeginAgain()
    {
        foreach (var part in Scenes.FindAll<IStepsBack>())
            if (part.HoldsBack()) return;
        if (Scene is { } scene) OpenAnew(scene).Forget();
    }

    /// <summary>One step back: within the scene if it has one, else to the scene through which the player came, and from there out.</summary>
    public void Leave()
    {
        foreach (var part in Scenes.FindAll<IStepsBack>())
            if (part.StepBack()) return;
        if (_entrance is { } entrance && _game.Value is { } game && game.Scene != entrance) Open(entrance).Forget();
        else
        {
            IsLeaving = true;
            _change?.Cancel();      // or it would uncover what is being left
            _manners?.Restore();
        }
    }

    /// <summary>Lets an object outlive the scene that it stands in, until the player leaves.</summary>
    public static void Keep(SceneObject item) => FindKept().Add(item);

    /// <summary>Takes away all that the games have brought and changed.</summary>
    public void End()
    {
        _change?.Cancel();
        for (int i = Scenes.Loaded.Count - 1; i >= 0; i--)
            if (i < Scenes.Loaded.Count && Scenes.Loaded[i] is { Group: Group or KeptGroup } scene) Scenes.Unload(scene).Forget();
        _manners?.Restore();
        (_manners, _entrance, _game.Value, _isOver.Value, IsLeaving, Cover) = (null, null, null, false, false, null);
    }

    private static Scene FindKept()
    {
        foreach (var scene in Scenes.Loaded)
            if (Equals(scene.Group, KeptGroup)) return scene;
        return Scenes.Create(KeptGroup, KeptGroup);
    }

    private async Task OpenAnew(string scene)
    {
        IsBeginningAgain = true;
        try { await Open(scene); }
        finally { IsBeginningAgain = false; }
    }

    private async Task Change(string scene, CancellationToken ct)
    {
        _manners ??= new();
        _manners.Restore();
        await SaveSystem.WaitUntilFree(ct);
        await Scenes.Replace(scene, Group, ct);
        _isOver.Value = false;
        if (scene == _entrance) _game.Value = null;
        foreach (var game in ArcadeGame.All)
            if (game.Scene == scene) (_game.Value, LastGame) = (game, scene);
        SceneOpened?.Invoke();
    }
}
