namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The leaf below a rider: a boat in the water, a carpet in the air. It unrolls as he jumps onto it, rocks and throws up waves as long as
/// he slides, and is left behind before he dives.
/// </summary>
public sealed class LeafFeel : Component
{
    private const float Soft = 9, Settles = 3, Afloat = .05f, Lean = 3, LeastSpeed = 4, WavesAt = 14, Level = .85f;

    /// <summary>So high its waves reach, of those of a boat: no face behind them is hidden.</summary>
    private const float High = .6f;

    /// <summary>Of the water that rushes past whoever is held for the start.</summary>
    private const float Current = 11;

    /// <summary>Whose leaf it is; his animator knows what he does.</summary>
    public required Func<CharacterVisuals?> Rider { get; init; }
    public required Func<bool> IsDiving { get; init; }

    /// <summary>Or on a jetty: there is nothing that could throw up waves.</summary>
    public required Func<bool> IsInAir { get; init; }

    /// <summary>He waits in the flume for the start, or has only just come into it, and the current breaks on his leaf.</summary>
    public required Func<bool> IsHeld { get; init; }

    /// <summary>So much lower than later on he sits meanwhile: his leaf would be under water.</summary>
    public float Sunk { get; init; }

    /// <summary>He leaps into the flume or off its end: the leaf stays almost level, however he turns.</summary>
    public Func<bool> Leaps { get; init; } = static () => false;
    public required Transform Leaf { get; init; }
    public required Transform Waves { get; init; }

    private float size, waves, phase, lift;
    private Vector3 last;

    protected override void OnStarted() => (last, phase, lift, Leaf.LocalScale, Waves.LocalScale) =
        (Transform.Position, Transform.Position.X * 3, Sunk, default, default);

    protected override void OnLateUpdate()
    {
        var rider = Rider();
        string state = rider != null && rider.animator != null && !IsDiving() ? rider.animator.StateOf() : "";
        float speed = IsHeld() ? Current : Vector3.Distance(Transform.Position, last) / MathF.Max(Clock.Delta, 1e-4f);
        last = Transform.Position;
        bool slides = state == "Slide";
        size = size.Nearing(state is "Slide" or "Fly" or "Jump" ? 1 : 0, Soft);
        waves = waves.Nearing(slides && !IsInAir() && speed > LeastSpeed ? Math.Clamp(speed / WavesAt, 0, 1.1f) : 0, Soft);
        if (IsDiving() || IsInAir()) waves = 0;
        float time = Clock.Time * 4.8f + phase;
        Leaf.LocalScale = new(size < .01f ? 0 : size);
        lift = lift.Nearing(IsHeld() ? Sunk : 0, Settles);
        Leaf.LocalPosition = new(0, lift + MathF.Sin(time) * Afloat, 0);
        Leaf.LocalAngles = new(MathF.Sin(time * .7f) * Lean, 0, MathF.Sin(time * .9f + 1) * Lean);
        if (state == "Jump" || Leaps())
        {
            var level = Angles3.ToRotation(0, Angles3.From(Angles3.Look(Leaf.Forward with { Y = 0 })).Y, 0);
            Leaf.Rotation = Quaternion.Slerp(Leaf.Rotation, level, Level);
        }

        Waves.LocalScale = waves < .02f ? default : new Vector3(.9f, High * waves * (1 + .1f * MathF.Sin(time * 5)), .8f);
    }
}
