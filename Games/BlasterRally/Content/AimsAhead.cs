namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on whoever carries a figure with a blaster, after what turns that figure to us: he holds it out beside himself, where neither his head nor
/// his string hides it, and its muzzle points to the pins whatever the legs do.
/// </summary>
internal sealed class AimsAhead : Component
{
    /// <summary>From his feet; a little upwards, and away from his head.</summary>
    private static readonly Vector3 Held = new(0, .79f, -.05f);
    private const float Down = 58, Aside = 34, Mouth = 1.12f;

    private static readonly Quaternion Stretched = Angles3.ToRotation(-90, 0, 0);

    private Transform? arm, blaster;

    /// <summary>How far to the right of his middle.</summary>
    public required float Reach { get; init; }

    /// <summary>Where balls go in, and what shows at its mouth when one comes out.</summary>
    public required Transform Load { get; init; }
    public required Transform Flash { get; init; }

    protected override void OnLateUpdate()
    {
        if (arm is null || arm.Object == null)       // whoever changes his clothes gets a new body
            (arm, blaster) = (Object.FindDeep("Arm.R")?.Transform, Object.FindDeep("Blaster")?.Transform);
        if (arm is null || blaster is null || blaster.Object == null) return;
        var place = Transform.Position + Held with { X = Reach };
        arm.Rotation = Angles3.Look(place - arm.Position) * Stretched;
        (blaster.Position, blaster.Rotation) = (place, Angles3.ToRotation(Down, Aside, 0));
        Load.Position = place;
        Flash.Position = place + blaster.Up * Mouth;
    }
}
