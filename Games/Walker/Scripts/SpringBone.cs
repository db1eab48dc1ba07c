namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets a soft part lag behind and swing after whatever carries it.</summary>
public sealed class SpringBone : Component
{
    private const float Stiff = 90, Damping = 7, Most = 24;

    private Vector3 last, angle, speed;
    private bool hasLast;

    public required Transform Part { get; init; }

    /// <summary>Degrees for each unit a second.</summary>
    public float Softness { get; init; } = 260;

    /// <summary>0 = stiff.</summary>
    public float Weight { get; set; } = 1;

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        float delta = MathF.Max(Clock.Delta, .001f);
        var way = hasLast ? (place - last) / delta : Vector3.Zero;
        (last, hasLast) = (place, true);
        speed += (new Vector3(-way.Z, 0, way.X) * Softness - angle * Stiff - speed * Damping) * delta;
        angle = Vector3.Clamp(angle + speed * delta, new(-Most), new(Most));
        Part.LocalAngles = angle * Weight;
    }
}
