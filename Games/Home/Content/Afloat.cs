/*
 * Moves a toy onto a pond in reach and back again. On land it looks for water every .3 seconds at
 * most and claims a free DuckPond by setting its Guest; each update then eases the local position
 * towards a bobbing goal there, or towards zero without a pond. Lifting the item or destroying the
 * component frees the pond.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>A toy for the water: set down at a pond, it swims there.</summary>
internal sealed class Afloat : Component
{
    private const float LooksEvery = .3f, PerSecond = 3, Draught = .1f, Bobbing = .035f, Drift = .09f, BobsPerSecond = 2.1f, DriftsPerSecond = .7f;

    private DuckPond? water;
    private float nextLook;

    public required GridItemBehaviour Item { get; init; }

    /// <summary>Where the player has put it.</summary>
    private Vector3 Shore => Transform.Parent!.Position;

    protected override void OnUpdate()
    {
        if (Item.IsFloating) Leave();
        else if (Clock.Time >= nextLook) LookForWater();
        if (water == null && Transform.LocalPosition == Vector3.Zero) return;
        Transform.LocalPosition = Item.IsFloating ? Vector3.Zero : Vector3.Lerp(Transform.LocalPosition, Goal(), Clock.Share(PerSecond));
        // Easing only nears zero, so the last hundredth is cut off, and the early return above can
        // then apply.
        if (water == null && Transform.LocalPosition.Length() < .01f) Transform.LocalPosition = Vector3.Zero;
    }

    protected override void OnDestroyed() => Leave();

    private void LookForWater()
    {
        nextLook = Clock.Time + LooksEvery;
        if (water != null && water.IsInReach(Shore)) return;
        Leave();
        water = Scenes.FindAll<DuckPond>().Find(pond => pond.Guest == null && pond.IsInReach(Shore));
        if (water != null) water.Guest = this;
    }

    private void Leave()
    {
        if (water != null) water.Guest = null;
        water = null;
    }

    private Vector3 Goal()
    {
        if (water == null) return default;
        var (sin, cos) = MathF.SinCos(Clock.Time * DriftsPerSecond);
        // The height swings between .065 and .135 below the pond's position: .1, give or take
        // .035.
        var place = water.Transform.Position + new Vector3(sin * Drift, MathF.Sin(Clock.Time * BobsPerSecond) * Bobbing - Draught, cos * Drift);
        // LocalPosition is relative to the parent, so its rotation is taken out.
        return Vector3.Transform(place - Shore, Quaternion.Inverse(Transform.Parent!.Rotation));
    }
}
