namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The spring below the rider gives way to a charge, and shoots out in the air.</summary>
public sealed class PogoSpring : Component
{
    private const float Loose = .40f, Pressed = .10f, Stretched = .58f, Stiff = 420, Damping = 15, Steps = .10f, Squat = .12f;

    private float height = Loose, speed;

    public required Transform Coil { get; init; }
    public required Transform Rider { get; init; }
    public required MeshRenderer Mouth { get; init; }

    /// <summary>0 to 1.</summary>
    public float Charge { get; set; }
    public bool IsInAir { get; set; }

    /// <summary>As he stands, for who only looks at him.</summary>
    public PogoSpring AtRest()
    {
        Pose();
        return this;
    }

    protected override void OnUpdate()
    {
        float wanted = IsInAir ? Stretched : float.Lerp(Loose, Pressed, MathF.Sqrt(Charge)), delta = Clock.Delta;
        speed += ((wanted - height) * Stiff - speed * Damping) * delta;
        height = Math.Clamp(height + speed * delta, Pressed / 2, Stretched * 1.2f);
        Pose();
    }

    private void Pose()
    {
        Coil.LocalScale = new(1, height, 1);
        Rider.LocalPosition = new(0, height + Steps, 0);
        Rider.LocalScale = new(1 + Squat * Charge, 1 - Squat * Charge, 1 + Squat * Charge);
    }
}
