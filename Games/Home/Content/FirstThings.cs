namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Some of what land for sale brings stands there already, along its far edge: one sees what one pays for. It hides neither the price nor a payer.
/// </summary>
internal sealed class FirstThings : Component
{
    private const string Chest = "Chest", Portal = "Portal";

    /// <summary>Nobody is hidden by what is no higher.</summary>
    private const float Low = 1;

    /// <summary>From the land's middle, in cells: nearer lies the price.</summary>
    private const int Back = 4;

    /// <summary>So much farther from the edge than they will stand, on this side of the dashed line.</summary>
    private static readonly Vector3 Inwards = new(0, 0, -.4f);

    public required Plot Plot { get; init; }

    /// <summary>Somebody may walk on the land behind this one.</summary>
    private bool IsSeenFromBehind =>
        Array.Exists(GroundPlan.All, other => other.X == Plot.X && other.Z == Plot.Z + Plot.Depth && !other.After.Contains(Plot.Id));

    protected override void OnCreated()
    {
        bool isLow = IsSeenFromBehind;
        foreach (var (item, x, z) in Plot.Things)
        {
            if (item.StartsWith(Chest, StringComparison.Ordinal) || item.StartsWith(Portal, StringComparison.Ordinal)) continue;
            if (z - Plot.Z - Plot.Depth / 2 < Back) continue;
            using var model = GridItems.Load(item);
            if (isLow && GridItems.SizeOf(item).Y > Low) continue;
            var cells = GridItems.Measure(item);
            var thing = GridItems.Show(item, Object);
            thing.Transform.LocalPosition = new Vector3(x + cells.X / 2f, 0, z + cells.Z / 2f) * Plot.Cell - Plot.Middle + Inwards;
            thing.Add(new ContactShade { Sides = new Vector2(cells.X, cells.Z) * Plot.Cell + new Vector2(.3f) });
        }
    }
}
