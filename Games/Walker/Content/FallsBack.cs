namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever goes limp sits down on his trousers instead of falling on his nose: one wants to see his face.</summary>
internal sealed class FallsBack : Component
{
    private static readonly Vector3 Push = new(0, 1.4f, -2.6f), Tip = new(-4, 0, 0);

    public required Body Trunk { get; init; }

    protected override void OnUpdate()
    {
        if (Trunk.IsKinematic) return;
        Trunk.AddVelocity(Push);
        Trunk.Spin += Tip;
        Enabled = false;
    }
}
