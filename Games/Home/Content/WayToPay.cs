namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Leads to land that is for sale: both arrows, the one in the garden and the one at his feet, point to where the player has to stand. From too
/// far away to see that, the first hangs over the price.
/// </summary>
internal sealed class WayToPay : Component
{
    private static readonly Vector3 OverCoin = new(0, .95f, 0);

    private SceneObject? section;
    private StandHere? mark;
    private ClearOfKeys? arrow;
    private GridSectionDepositPoint? price;

    public required Plot Plot { get; init; }
    public required Transform Marker { get; init; }

    /// <summary>The land, while the arrow leads there.</summary>
    public GridSectionDepositPoint? Goal => Object.Require<WaypointGuideTarget>().IsActive.CurrentValue ? price : null;

    protected override void OnLateUpdate()
    {
        if (section == null)
        {
            var seen = Scenes.FindAll<GridSectionVisualBehaviour>().Find(section => section._linkedId == Plot.Id);
            if (seen == null) return;
            section = seen.Object;
            mark = section.GetInChildren<StandHere>(includeInactive: true);
        }

        if (arrow == null) arrow = Marker.Object.Require<ClearOfKeys>();
        arrow.StandsBack = mark != null && mark.Price.HasValue;
        if (price == null) price = section.GetInChildren<GridSectionDepositPoint>();
        var ring = mark != null ? mark.Place : null;
        var coin = price != null ? price._depositPoint.Position : Plot.Middle;
        Transform.Position = ring ?? coin with { Y = Plot.Middle.Y };
        if (ring != null || price != null) Marker.Position = (ring ?? coin) + OverCoin;
    }
}
