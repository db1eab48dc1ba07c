namespace Home;

using System.Diagnostics.CodeAnalysis;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Quandrel.Shared.Village;

/// <summary>
/// The older home: square cells, what stands on them, and all that the player does there. Each of its subjects has a file of its own.
/// </summary>
public sealed partial class GridManager : Component, IHomeGrid, IHomeCanvas
{
    private const string HomeState = "HomeState";

    private sealed class Registry : IWorldSystem
    {
        public GridManager? Instance;

        public void Attach(World world) { }
    }

    /// <summary>Stands at the origin: cell (x, y) has its middle at (x, 0, y) of the world.</summary>
    public required CellGrid grid;

    /// <summary>Everything that can be set out.</summary>
    public required GridPallette pallette;

    /// <summary>The home's screens, which make room for others.</summary>
    public required Canvas canvas;

    /// <summary>Those that the scene brings, until a stored home replaces them.</summary>
    public List<Cell> cells = [];

    /// <summary>The pieces of land that the player has bought.</summary>
    public List<string> unlockedIDs = [];

    /// <summary>What lies in the drawer; of two alike there are two entries.</summary>
    public List<HomeData.ItemInventory> itemInventory = [];

    /// <summary>When the home was last left; the minimum while it is open.</summary>
    public DateTime lastPlayTime = DateTime.MinValue;

    /// <summary>The one that was opened last, if it is still there.</summary>
    public static GridManager? instance => World.Current.Get<Registry>().Instance;

    /// <summary>The player touches the home, and is not heard yet.</summary>
    public static event Action? tapDown
    {
        add => World.Current.Get<HomeTouch>().Began += value;
        remove => World.Current.Get<HomeTouch>().Began -= value;
    }

    IEnumerable<IHomeCell> IHomeGrid.Cells => cells;
    List<string> IHomeGrid.UnlockedIDs => unlockedIDs;
    List<HomeData.ItemInventory> IHomeGrid.ItemInventory => itemInventory;
    DateTime IHomeGrid.LastPlayTime => lastPlayTime;

    public static bool Exists([NotNullWhen(true)] out GridManager? home) => (home = instance) != null;

    public void FadeOffCanvas(float time) => FadeCanvas(false, time);

    public void FadeInCanvas(float time) => FadeCanvas(true, time);

    protected override void OnCreated() => World.Current.Get<Registry>().Instance = this;

    protected override void OnStarted()
    {
        CreateLevelFromData(HomeState, true);
        BeginViews();
        foreach (var cell in cells)
            if (cell.ground != null) cell.ground.graphic.SetActive(false);
        CheckLockedCells();
        BeginMap();
        if (Manager.Exists(out var manager) && manager.characterVisuals != null) manager.characterVisuals.AnimAppear();
    }

    protected override void OnUpdate()
    {
        KeepView();
        if (IsOnMap) LetGo();
        else
        {
            HearDevelopers();
            HandlePointer();
        }

        if (!Input.Pointer.IsHeld) moveCamera = isFingerOnGround = false;       // wherever it was lifted
    }

    /// <summary>What has grown until now is known by the time at which the player left.</summary>
    protected override void OnDestroyed()
    {
        if (draggedItem != null && lastRotIndex != -1) draggedItem.rotationIndex = lastRotIndex;     // it still stands where it was taken
        lastPlayTime = Clock.LocalNow;
        SaveHomeState();
        var registry = World.Current.Get<Registry>();
        if (ReferenceEquals(registry.Instance, this)) registry.Instance = null;
    }

    private void FadeCanvas(bool isShown, float time)
    {
        var group = canvas.Object.Require<CanvasGroup>();
        group.KillTweens();
        group.BlocksTouches = isShown;
        if (time > 0) group.TweenFade(isShown ? 1 : 0, time);
        else group.Alpha = isShown ? 1 : 0;
    }
}
