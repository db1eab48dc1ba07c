namespace Quandrel.OlderHome;

using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Below a thing that is carried where it can't stand: let go, it slips back to where it came from.</summary>
internal sealed class NoRoom : Component
{
    private const float Below = -40, Width = 330, Height = 72;

    /// <summary>What was carried a frame ago: only from then on it is known where it would stand.</summary>
    private object? known;

    public required GridManager Grid { get; init; }
    public required StickTo Place { get; init; }
    public required SceneObject Sign { get; init; }

    public static SceneObject Build(GridManager grid)
    {
        var place = new StickTo();
        var sign = Widgets.Tag(RectTransform.At(Anchor.Centre, Anchor.Top, 0, Below, Width, Height), "No room here!", Theme.Stop, degrees: 0);
        sign.SetActive(false);
        return new("No Room", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10))
        {
            place, new NoRoom { Grid = grid, Place = place, Sign = sign }, sign,
        };
    }

    protected override void OnLateUpdate()
    {
        var (before, carried) = (known, Grid.draggedItem);
        known = carried;
        bool isShown = carried != null && ReferenceEquals(carried, before)
            && !ItemDropLocation.mouseOverItemDropLocation && !Grid.ItemCanBePlaced(carried, Grid.lastDraggedCell);
        Sign.SetActive(isShown);
        if (isShown) Place.Target = carried!.Transform;
    }
}
