namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns on the spot, the better to be seen.</summary>
public sealed class Whirling : Component
{
    public float DegreesPerSecond { get; init; } = 90;

    protected override void OnUpdate() => Transform.LocalAngles = new Vector3(0, Clock.Time * DegreesPerSecond % 360, 0);
}
