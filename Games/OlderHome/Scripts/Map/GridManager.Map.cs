namespace Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <content>The world map, which is the tree itself, the way into a game, and the two farewells before one.</content>
public sealed partial class GridManager : IStepsBack
{
    public const string MAP_ENTER = "Map Enter", MAP_EXIT = "Map Exit", LEVEL_START = "Level Start";

    private const int LaunchPriority = 30;
    private const float FlightSeconds = 1, WarpShrink = .4f, WarpFlight = 1, FadeShrink = .7f, CanvasFade = 1;

    /// <summary>From a game's icon to where the map's camera flies before it opens.</summary>
    public static readonly Vector3 OverIcon = new(0, 2, 0);

    /// <summary>Plays the map's clips.</summary>
    public ClipPlayer worldAnimation = null!;
    public VirtualCamera mapCamera = null!, interiorCamera = null!, exteriorCamera = null!;

    /// <summary>The house; its triggers are "Enter" and "Exit".</summary>
    public Animator houseAnimator = null!;
    public WarpPoint warpPointToExterior = null!;

    /// <summary>Its clip ends in the last game.</summary>
    public SceneObject outroSequence = null!;
    public SceneObject warpVisual = null!;

    /// <summary>Where the warp flies.</summary>
    public Transform warpPoint = null!;

    /// <summary>Plays the last game once more.</summary>
    public SceneObject? lastGameButton;

    /// <summary>The home opens on its map, from which one enters the games.</summary>
    public bool opensOnMap;

    public bool IsOnMap => worldAnimation.Current?.Name is MAP_ENTER or LEVEL_START;

    public bool IsInside => interiorCamera.Object.ActiveSelf;

    /// <summary>The camera flies to a game; nothing else can be chosen any more.</summary>
    private bool IsLaunching => worldAnimation.Current?.Name == LEVEL_START;

    public void ShowMap()
    {
        if (IsInside)
        {
            warpPointToExterior.Transition(true);
            return;
        }

        if (ItemInventoryMenu.Exists(out var menu) && menu.IsOpen) menu.ButtonToggleMenu();
        worldAnimation.Play(MAP_ENTER);
    }

    /// <summary>What the drawer holds is for the garden: whoever opens it in the house steps out of it.</summary>
    public void Furnish(ItemInventoryMenu menu)
    {
        if (!menu.IsOpen && IsInside) warpPointToExterior.Transition(goToMap: false);
        menu.ButtonToggleMenu();
    }

    public void ReturnToHomeFromMap() => worldAnimation.Play(MAP_EXIT);

    /// <summary>Flies to a game's icon, and opens its scene.</summary>
    public void StartGame(string sceneName, Transform iconTransform)
    {
        if (IsLaunching) return;
        if (Manager.Exists(out var manager)) manager.SetLastGame(sceneName);
        worldAnimation.Play(LEVEL_START);
        mapCamera.Priority = LaunchPriority;
        mapCamera.Transform.KillTweens();
        mapCamera.Transform.TweenMove(iconTransform.Position + OverIcon, FlightSeconds).Ease(Ease.InOutSine)
            .OnComplete(() => ArcadeVisit.Current.Open(sceneName).Forget());
    }

    /// <summary>The player becomes a light that flies up into the tree.</summary>
    public void StartOutro()
    {
        warpVisual.Transform.Position = ActiveFigure.Position;
        warpVisual.SetActive(true);
        ShrinkFigures(WarpShrink);
        outroSequence.SetActive(true);
        warpVisual.Transform.TweenMove(warpPoint.Position, WarpFlight).OnComplete(PlayOutro);
    }

    public void StartOutroAlt()
    {
        FadeOffCanvas(CanvasFade);
        outroSequence.Transform.Position = ActiveFigure.Position;
        outroSequence.SetActive(true);
        ShrinkFigures(FadeShrink);
        PlayOutro();
    }

    /// <summary>Out of the house or the garden one comes to the map first, and out of what covers them, to them.</summary>
    public bool StepBack()
    {
        if (Manager.Exists(out var purse) && purse.StepBack()) return true;
        if (UIManager.Exists(out var screens) && screens.CloseTop()) return true;
        if (IsOnMap) return false;
        ShowMap();
        return true;
    }

    /// <summary>After a farewell that led nowhere, since no game has been played yet.</summary>
    internal void ComeBack()
    {
        foreach (var hidden in (ReadOnlySpan<SceneObject>)[outroSequence, warpVisual]) hidden.SetActive(false);
        foreach (var figure in (ReadOnlySpan<Transform>)[player.Transform, character.Transform]) figure.LocalScale = Vector3.One;
        ShowMap();
    }

    private void BeginMap()
    {
        outroSequence.SetActive(false);
        warpVisual.SetActive(false);
        if (Manager.Exists(out var manager) && manager.lastGame.Length == 0) manager.lastGame = ArcadeVisit.Current.LastGame ?? "";
        if (lastGameButton != null && (manager == null || manager.lastGame.Length == 0)) lastGameButton.SetActive(false);
        if (opensOnMap) ShowMap();
    }

    private void PlayOutro() => outroSequence.Require<ClipPlayer>().Play();

    private void ShrinkFigures(float seconds)
    {
        character.Transform.TweenScale(0, seconds);
        player.Transform.TweenScale(0, seconds);
    }
}
