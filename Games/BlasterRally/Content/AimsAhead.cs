namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Belongs on a figure with a blaster: its muzzle points to the pins whatever the legs do, and never lies on the face.</summary>
internal sealed class AimsAhead : Component
{
    private static readonly Vector3 Aims = new(-82, 0, 36);

    private Transform? arm;

    protected override void OnLateUpdate()
    {
        if (arm is null || arm.Object == null) arm = Object.FindDeep("Arm.R")?.Transform;       // whoever changes his clothes gets a new body
        if (arm is not null) arm.LocalAngles = Aims;
    }
}
