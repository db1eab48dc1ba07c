namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on what is drawn of a ball that lies so close behind another that both would melt together: it shows a little aside until it is taken.
/// </summary>
internal sealed class LiesAside : Component
{
    private const float Soft = 10;

    public required Bullet Ball { get; init; }
    public required float Aside { get; init; }

    protected override void OnStarted() => Transform.Position += Aside * Vector3.UnitX;

    protected override void OnUpdate()
    {
        if (!Ball._collectCollider.Enabled) Transform.LocalPosition = Transform.LocalPosition.Nearing(Vector3.Zero, Soft);
    }
}
