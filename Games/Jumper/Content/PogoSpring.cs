namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The spring below the rider gives way to a charge, and shoots out in the air.</summary>
public sealed class PogoSpring : Component
{
    private const float Loose = .40f, Pressed = .10f, Stretched = .58f, Stiff = 420, Damping = 15, Steps = .10f, Squat = .12f;

    /// <summary>Hops on the spot while he waits.</summary>
    private const float HopHeight = .42f, HopsPerSecond = 1.7f, SettlePace = 16;

    private float height = Loose, speed, hop, hopping;

    public required Transform Coil { get; init; }
    public required Transform Rider { get; init; }
    public required MeshRenderer Mouth { get; init; }

    /// <summary>0 to 1.</summary>
    public float Charge { get; set; }
    public bool IsInAir { get; set; }

    /// <summary>Nobody has told him yet where to.</summary>
    public bool IsWaiting { get; set; }

    /// <summary>As he stands, for who only looks at him.</summary>
    public PogoSpring AtRest()
    {
        Pose();
        return this;
    }

    protected override void OnUpdate()
    {
        float delta = Clock.Delta;
        hopping = IsWaiting ? hopping + delta * HopsPerSecond : 0;
        float high = MathF.Abs(MathF.Sin(hopping * MathF.PI));
        hop = IsWaiting ? high * HopHeight : hop.Nearing(0, SettlePace);
        float wanted = IsInAir ? Stretched : IsWaiting ? float.Lerp(Loose, Stretched, high) : float.Lerp(Loose, Pressed, MathF.Sqrt(Charge));
        speed += ((wanted - height) * Stiff - speed * Damping) * delta;
        height = Math.Clamp(height + speed * delta, Pressed / 2, Stretched * 1.2f);
        Pose();
    }

    private void Pose()
    {
        Coil.LocalScale = new(1, height, 1);
        Coil.LocalPosition = new(0, hop, 0);
        Rider.LocalPosition = new(0, hop + height + Steps, 0);
        Rider.LocalScale = new(1 + Squat * Charge, 1 - Squat * Charge, 1 + Squat * Charge);
    }
}
