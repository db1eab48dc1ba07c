namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>
/// Leads to land that is for sale: the arrow in the garden hangs over the price, which leans towards the player, and the one at his feet points
/// to where he has to stand.
/// </summary>
internal sealed class WayToPay : Component
{
    private static readonly Vector3 OverCoin = new(0, .95f, 0);

    private SceneObject? section;
    private StandHere? mark;
    private GridSectionDepositPoint? price;

    public required Plot Plot { get; init; }
    public required Transform Marker { get; init; }

    protected override void OnLateUpdate()
    {
        if (section == null)
        {
            var seen = Scenes.FindAll<GridSectionVisualBehaviour>().Find(section => section._linkedId == Plot.Id);
            if (seen == null) return;
            section = seen.Object;
            mark = section.GetInChildren<StandHere>(includeInactive: true);
        }

        if (price == null) price = section.GetInChildren<GridSectionDepositPoint>();
        Transform.Position = mark != null && mark.Place is { } place ? place : Plot.Middle;
        if (price != null) Marker.Position = price._depositPoint.Position + OverCoin;
    }
}
