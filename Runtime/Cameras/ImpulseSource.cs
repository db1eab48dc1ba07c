namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Shakes the picture when something heavy happens.</summary>
public sealed class ImpulseSource : Component
{
    /// <summary>How far the first swing goes, in world units.</summary>
    public Vector3 Strength { get; set; } = new(0, -0.25f, 0);

    public float Seconds { get; set; } = 0.4f;

    public void Shake(float times = 1) => World.Current.Get<CameraSystem>().Shake(Strength * times, Seconds);
}
