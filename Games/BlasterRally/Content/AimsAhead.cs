namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Belongs on whoever carries a figure with a blaster, after what turns that figure to us: he holds it out beside himself, where neither his head nor
/// his string hides it, and its muzzle points to the pins whatever the legs do. Facing us he takes it in the other hand.
/// </summary>
internal sealed class AimsAhead : Component
{
    /// <summary>From his feet; a little upwards, past his head to his pins.</summary>
    private static readonly Vector3 Held = new(0, .92f, .05f);
    private const float Down = 52, Aside = 8, Mouth = 1.3f;

    /// <summary>From the shoulder to the palm, and how much longer a toy's arm may get.</summary>
    private const float ArmLong = .29f, MostStretch = 1.35f;

    /// <summary>Seen from the side he doesn't change hands with every sway.</summary>
    private const float Turned = .12f;

    private static readonly Quaternion Stretched = Angles3.ToRotation(-90, 0, 0);

    private Transform? left, right, arm, blaster;

    public required int Lane { get; init; }

    /// <summary>How far to the right of his middle.</summary>
    public required float Reach { get; init; }

    /// <summary>Where balls go in, and what shows at its mouth when one comes out.</summary>
    public required Transform Load { get; init; }
    public required Transform Flash { get; init; }

    /// <summary>Balls come in from outside, not past his face.</summary>
    protected override void OnStarted() => Load.LocalRotation = Angles3.ToRotation(0, 0, -90);

    /// <summary>From now on a clip moves his arms; the blaster stays in his hand, and points up with it.</summary>
    public void LetGo()
    {
        Enabled = false;
        if (arm is null || arm.Object == null || blaster is null || blaster.Object == null) return;
        blaster.Position = arm.ToWorld(new(0, -ArmLong, 0));
        blaster.Object.SetParent(arm.Object);
        blaster.LocalAngles = new(180, 0, 0);
    }

    protected override void OnDisabled()
    {
        if (arm is not null) arm.LocalScale = Vector3.One;
    }

    protected override void OnLateUpdate()
    {
        if (blaster is null || blaster.Object == null)       // whoever changes his clothes gets a new body
        {
            (left, right) = (Object.FindDeep("Arm.L")?.Transform, Object.FindDeep("Arm.R")?.Transform);
            (arm, blaster) = (right, Object.FindDeep("Blaster")?.Transform);
            blaster?.Object.SetParent(right?.Parent?.Object);       // or it would stretch with the arm
        }

        if (left is null || right is null || arm is null || blaster is null) return;
        if (MathF.Abs(left.Position.X - right.Position.X) > Turned)
        {
            arm.LocalScale = Vector3.One;
            arm = left.Position.X > right.Position.X ? left : right;
        }

        var way = Transform.Position + Held with { X = Reach } - arm.Position;
        float natural = ArmLong * arm.Parent!.Scale.Y, stretch = Math.Clamp(way.Length() / natural, 1, MostStretch);
        (arm.Rotation, arm.LocalScale) = (Angles3.Look(way) * Stretched, new(1, stretch, 1));
        var palm = arm.Position + Vector3.Normalize(way) * (natural * stretch);
        (blaster.Position, blaster.Rotation) = (palm, Angles3.ToRotation(Down, Aside, 0));
        Load.Position = palm;
        Flash.Position = palm + blaster.Up * Mouth;
    }
}
