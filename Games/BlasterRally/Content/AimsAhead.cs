namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Belongs on a figure with a blaster: its muzzle points to the pins whatever the legs do, and never lies on the face.</summary>
internal sealed class AimsAhead : Component
{
    private static readonly Vector3 Aims = new(-74, 0, 44);

    /// <summary>Whichever way he turns: along his lane, a little upwards, and out to the side of his hand, where his head doesn't hide it.</summary>
    private const float Down = 64, Aside = 50, PerSecond = 8;

    private Transform? arm, blaster;
    private float aside;

    protected override void OnLateUpdate()
    {
        if (arm is null || arm.Object == null)       // whoever changes his clothes gets a new body
            (arm, blaster) = (Object.FindDeep("Arm.R")?.Transform, Object.FindDeep("Blaster")?.Transform);
        if (arm is not null) arm.LocalAngles = Aims;
        if (blaster is not null && blaster.Object != null)
        {
            aside = aside.Nearing(blaster.Position.X < Transform.Position.X ? -Aside : Aside, PerSecond);
            blaster.Rotation = Angles3.ToRotation(Down, aside, 0);
        }
    }
}
