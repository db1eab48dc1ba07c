namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps the pile on the player's back, whichever way he turns in his shoes to look at us: before him it would hide what it is carried to. It leans
/// behind when he runs, and swings when he stops.
/// </summary>
public sealed class PackSway : Component
{
    private const float Stiffness = 90, Damping = 7, LeanPerSpeed = 2.3f, Most = 13, MostSpeed = 6;

    private Transform? trunk;
    private Vector3 place, onBack;
    private float lean, swing;

    protected override void OnStarted() => (place, onBack) = (Transform.Position, Transform.LocalPosition);

    protected override void OnLateUpdate()
    {
        var figure = Transform.Parent!;
        float delta = MathF.Max(Clock.Delta, .001f), speed = MathF.Min(((figure.Position - place) with { Y = 0 }).Length() / delta, MostSpeed);
        place = figure.Position;
        swing += ((MathF.Min(speed * LeanPerSpeed, Most) - lean) * Stiffness - swing * Damping) * delta;
        lean += swing * delta;
        if (trunk == null || trunk.Object == null) trunk = figure.Object.FindDeep("Hips")?.Transform.Parent;
        var turn = trunk == null ? Quaternion.Identity : Quaternion.Conjugate(figure.Rotation) * trunk.Rotation;
        Transform.LocalPosition = Vector3.Transform(onBack, turn);
        Transform.LocalRotation = turn * Angles3.ToRotation(-lean, 0, 0);
    }
}
