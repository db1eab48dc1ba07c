namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Shows somebody from the front wherever he goes: he walks sideways at most, and when he turns about, he turns through the front. Belongs on his
/// figure, below whatever walks.
/// </summary>
internal sealed class FacesUs : Component
{
    private const float PerSecond = 9;

    private float shown;

    /// <summary>Degrees between his face and us at most.</summary>
    public float Most { get; set; } = 26;

    protected override void OnLateUpdate()
    {
        float away = Angles3.Difference(HeadingOf(Transform.Parent!.Forward), HeadingOf(-Stage.Current.Camera.Forward));
        shown = shown.Nearing(Math.Clamp(away, -Most, Most), PerSecond);
        Transform.LocalAngles = Transform.LocalAngles with { Y = away - shown };
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
