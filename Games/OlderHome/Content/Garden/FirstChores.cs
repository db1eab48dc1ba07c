namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using global::Home;

/// <summary>
/// Tells what there is to do in the garden, one thing after the other, and leads there: a friend, the harvest, and land as long as there is some.
/// </summary>
internal sealed class FirstChores : Component
{
    private const float Pause = .5f, Foot = 170, Small = .7f, Clear = .3f;

    /// <summary>From him to the arrow that leads on: farther away friends at his side, keys and words would cover it.</summary>
    private const float AtFeet = .95f;

    private Chore? due;
    private float next;

    private sealed record Chore(string Call, Transform? Place = null);

    public required GridManager Grid { get; init; }

    private bool IsFree =>
        !Grid.IsOnMap && !Grid.IsInside && !Grid.freelookMode && UIManager.Exists(out var screens) && !screens.IsSummoning;

    /// <summary>A price at the foot of the picture would lie on what is said there; the arrow leads on without words.</summary>
    private bool IsFootFree => !Array.Exists(Grid.groundSegments, static land => land.button != null && !land.button.far
        && ((RectTransform)land.button.Transform).ScreenRect is { } price && price.Right > 0 && price.X < GameView.Width
        && price.Top > 0 && price.Y < Foot * GameView.ScaleFactor);

    public static SceneObject Build(GridManager grid)
    {
        var chores = new FirstChores { Grid = grid };
        var hint = HintLine.While(() => chores.due is { } due && chores.IsFootFree ? due.Call : "");
        hint.FindDeep("Hint Text")!.Transform.LocalScale = new(Small);
        return new("First Chores")
        {
            chores, hint,
            new WayOut
            {
                Walker = grid.player.Transform, Away = AtFeet, Size = .6f, IsThere = IsInTheClear,
                Place = () => chores.due is { } due && due.Place?.Object != null ? due.Place.Position : null,
            },
        };
    }

    protected override void OnUpdate()
    {
        next -= Clock.Delta;
        if (next > 0 && (due?.Place == null || due.Place.Object != null)) return;
        next = Pause;
        due = IsFree && Manager.Exists(out var purse) ? FindChore(purse) : null;
    }

    private Chore? FindChore(Manager purse)
    {
        if (Grid.moveObjectsInJoystickMode) return new("Drag things where you like!");
        if (purse.companions.Count == 0 && Find<Gacha>(machine => !machine.chest && machine.summonCost <= purse.gems) is { } friends)
            return new("Win a friend for this garden!", friends);
        if (purse.supply == 0 && Find<ResourceStorage>(static store => store.resources.Count > 1) is { } harvest)
            return new("Pick what is ripe!", harvest);
        var land = Array.FindAll(Grid.groundSegments, static land => !land.unlocked && land.button != null).MinBy(static land => land.unlockPrice);
        if (land == null) return null;
        bool showsAmber = land.unlockPrice > purse.gems && WayOut.IsSeen(land.Transform.Position);     // a price out of sight cannot be tapped
        return new(showsAmber ? "Tap the land's price for amber!" : "Buy new land!", land.Transform);
    }

    /// <summary>At the sides of the picture keys would lie over its price.</summary>
    private static bool IsInTheClear(Vector3 place) =>
        WayOut.IsSeen(place) && MathF.Abs(Stage.Current.CurvedScreenPoint(place).X / GameView.Width - .5f) < Clear;

    private static Transform? Find<T>(Predicate<T> fits) where T : Component => Scenes.FindAll<T>().Find(fits)?.Transform;
}
