/*
 * Turns the scale of a separate scaler into the fruit's size and tint at each late update. The
 * full size is read once on creation, before the first update overwrites it.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Grows and takes its colour as a scaler beside it says: 0 is a bud.</summary>
internal sealed class Ripening : Component
{
    private const float Bud = .3f, Paint = .7f;

    private float size;

    public required Transform Scaler { get; init; }
    public required MeshRenderer Fruit { get; init; }
    public required Rgba Unripe { get; init; }

    protected override void OnCreated()
    {
        size = Transform.LocalScale.X;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        var ripe = Scaler.LocalScale;
        float share = Math.Clamp(ripe.X, 0, 1);
        // A share of .5 gives .3 + .7 times .5 = .65 of full size. At 0, Y and Z count as 1, so a
        // bud is not flattened.
        Transform.LocalScale = size * (Bud + (1 - Bud) * share) * new Vector3(1, share > 0 ? ripe.Y : 1, share > 0 ? ripe.Z : 1);
        Fruit.Material.Cover = Unripe.Fade((1 - share) * Paint);
    }
}
