namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Beside the point that the free view looks at: lets it glide on when the finger has lifted, and keeps it over the home's ground.</summary>
public sealed class GlidingPivot : Component
{
    private const float Gliding = 5, Slowest = .05f, Fastest = 40;

    private Vector3 before, speed;

    /// <summary>The corners of the ground (x, z).</summary>
    public required Vector2 Low { get; init; }
    public required Vector2 High { get; init; }

    protected override void OnEnabled() => (before, speed) = (Transform.Position, default);

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        var finger = Input.Pointer;
        if (finger.IsHeld)
        {
            var now = Clock.Delta > 0 ? (place - before) / Clock.Delta : default;
            speed = finger.IsPressed || now.Length() > Fastest ? default : Vector3.Lerp(speed, now, .5f);
        }
        else if (speed != default)
        {
            place += speed * Clock.Delta;
            speed = speed.Nearing(default, Gliding);
            if (speed.Length() < Slowest) speed = default;
        }

        before = new(Math.Clamp(place.X, Low.X, High.X), place.Y, Math.Clamp(place.Z, Low.Y, High.Y));
        if (before != Transform.Position) Transform.Position = before;
    }
}
