namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on what is drawn of something that flies about: where it would cover a face it passes behind the head, as the camera sees it.
/// </summary>
public sealed class FliesBehind : Component
{
    /// <summary>Slower than so much in a frame it doesn't fly, and stays where it lies.</summary>
    private const float Still = .004f;

    private Transform[] whom = [];
    private Vector3 before;

    /// <summary>All whom it may meet; asked for at its start.</summary>
    public required Func<IEnumerable<Transform>> Whom { get; init; }

    /// <summary>From there up to the middles of their heads.</summary>
    public required float Height { get; init; }

    /// <summary>Whether it is held up in the air, even while it doesn't move.</summary>
    public Func<bool>? IsHeld { get; init; }

    /// <summary>From its own foot up to its middle.</summary>
    public float Middle { get; init; }

    /// <summary>So near to the middle of a head it would cover the face; from <see cref="Beside"/> on it is free to go before it.</summary>
    public float Covers { get; init; } = .6f;

    public float Beside { get; init; } = .95f;

    /// <summary>How far behind the middle of the head it passes.</summary>
    public float Behind { get; init; } = .75f;

    /// <summary>
    /// How deep it may come behind them. None: never lower than it flies. What comes down from high above would still be before their faces then.
    /// </summary>
    public float? Floor { get; init; }

    protected override void OnStarted() => (whom, before) = ([.. Whom()], Transform.Parent!.Position);

    protected override void OnLateUpdate()
    {
        var place = Transform.Parent!.Position;
        bool flies = Vector3.Distance(place, before) > Still || (IsHeld != null && IsHeld());
        before = place;
        var middle = place + Middle * Transform.Parent!.Up;
        if (flies) Transform.Position = place + Around(middle) - middle;
        else Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>On the line from the camera through that place: one sees it where it is, only farther away, and not in the floor.</summary>
    private Vector3 Around(Vector3 place)
    {
        var (eye, ahead) = (Stage.Current.Camera.Position, Stage.Current.Camera.Forward);
        float depth = Vector3.Dot(place - eye, ahead), wanted = depth;
        foreach (var one in whom)
        {
            var head = one.Position + Height * Vector3.UnitY;
            float there = Vector3.Dot(head - eye, ahead), off = Vector3.Distance(eye + (place - eye) * (there / depth), head);
            if (there + Behind > depth)
                wanted = MathF.Max(wanted, float.Lerp(there + Behind, depth, Math.Clamp((off - Covers) / (Beside - Covers), 0, 1)));
        }

        var passed = eye + (place - eye) * (wanted / depth);
        return passed with { Y = MathF.Max(passed.Y, Floor ?? place.Y) };
    }
}
