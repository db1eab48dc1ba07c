namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

/// <summary>
/// A strip of stereo sound that a recipe paints layers on. Times are in seconds, pitches in hertz, pan goes from -1 to 1.
/// One strip serves many clips, one after another.
/// </summary>
internal sealed partial class Strip
{
    private const int Rate = SoundClip.Rate;
    private const int Block = 16;                               // glides and envelopes move in steps of a third of a millisecond

    private static readonly int Wide = Vector<float>.Count;     // samples worked on at once
    private static readonly Vector<float> Lanes = Vector.CreateSequence(0f, 1f);

    private float[] left = new float[Rate], right = new float[Rate];
    private int length;
    private bool looped;
    private SeededNoise noise;
    private double transpose = 1;                               // above 1 in the higher renderings of a rising clip

    /// <summary>Which variation is being painted, from 0.</summary>
    public int Take { get; private set; }

    /// <summary>Empties the strip for the next clip.</summary>
    public void Start(uint seed, double transpose = 1, int take = 0)
    {
        Array.Clear(left, 0, Math.Min(length + Block, left.Length));
        Array.Clear(right, 0, Math.Min(length + Block, left.Length));
        (length, looped, noise, this.transpose, Take) = (0, false, new(seed), transpose, take);
    }

    /// <summary>A random value, the same at every start.</summary>
    public double Between(double low, double high) => noise.Between(low, high);

    private static Vector2 Pan(double level, double pan)
    {
        double angle = (1 + Math.Clamp(pan, -1, 1)) * Math.PI / 4;
        return new((float)(level * Math.Cos(angle) * 1.41421), (float)(level * Math.Sin(angle) * 1.41421));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Mix(int at, Vector<float> samples, Vector2 gain)
    {
        (new Vector<float>(left, at) + samples * gain.X).CopyTo(left, at);
        (new Vector<float>(right, at) + samples * gain.Y).CopyTo(right, at);
    }

    /// <summary>Makes room for a layer that ends there.</summary>
    private void Reach(int end)
    {
        length = Math.Max(length, end);
        if (end + Block <= left.Length) return;
        Array.Resize(ref left, Math.Max(end + Block, left.Length * 2));
        Array.Resize(ref right, left.Length);
    }
}
