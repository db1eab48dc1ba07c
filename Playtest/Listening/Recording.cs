/*
 * Reads a flat array as pairs of samples, two floats for each step, and finds Power once, in the
 * constructor, as the highest reading of a NeedleMeter that hears them all in order.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>One rendering of a clip, and how loud its loudest moment is.</summary>
internal sealed class Recording
{
    private readonly float[] samples;

    public Recording(float[] samples)
    {
        this.samples = samples;
        var meter = new NeedleMeter();
        for (int n = 0; n < Length; n++) Power = Math.Max(Power, meter.Hear(this[n]));
    }

    public int Length => samples.Length / 2;
    public float Seconds => (float)Length / SoundClip.Rate;
    public float Power { get; }

    public Vector2 this[int n] => new(samples[2 * n], samples[2 * n + 1]);
}
