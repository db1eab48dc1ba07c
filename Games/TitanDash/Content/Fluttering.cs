namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A cape: it hangs down, and flies behind whoever runs.</summary>
internal sealed class Fluttering : Component
{
    private const float Hangs = 9, Flies = 34, FullSpeed = 8, Lifts = 6;

    /// <summary>Degrees and radians a second by which it beats, at rest and in full flight.</summary>
    private const float Breath = 2, Beat = 9, BreathHaste = 2, BeatHaste = 17;

    private Vector3 last;
    private float flight, phase;

    protected override void OnCreated() => last = Transform.Position;

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        float speed = Vector3.Distance(place, last) / MathF.Max(Clock.Delta, float.Epsilon);
        last = place;
        flight = flight.Nearing(MathF.Min(1, speed / FullSpeed), Lifts);
        phase += float.Lerp(BreathHaste, BeatHaste, flight) * Clock.Delta;
        float beat = float.Lerp(Breath, Beat, flight);
        Transform.LocalAngles = new(float.Lerp(Hangs, Flies, flight) + beat * MathF.Sin(phase), 0, beat * .6f * MathF.Sin(phase * .7f));
    }
}
