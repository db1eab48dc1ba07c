namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the tower on the player's back lean behind when he runs, and swing when he stops.</summary>
public sealed class PackSway : Component
{
    private const float Stiffness = 90, Damping = 7, LeanPerSpeed = 2.3f, Most = 13, MostSpeed = 6;

    private Vector3 place;
    private float lean, swing;

    protected override void OnStarted() => place = Transform.Position;

    protected override void OnLateUpdate()
    {
        float delta = MathF.Max(Clock.Delta, .001f), speed = MathF.Min(((Transform.Position - place) with { Y = 0 }).Length() / delta, MostSpeed);
        place = Transform.Position;
        swing += ((MathF.Min(speed * LeanPerSpeed, Most) - lean) * Stiffness - swing * Damping) * delta;
        lean += swing * delta;
        Transform.LocalAngles = new(-lean, 0, 0);
    }
}
