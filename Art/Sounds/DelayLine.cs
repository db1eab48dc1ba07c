namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

/// <summary>Remembers what went in some samples ago. Everything is written twice, so that any stretch can be read in one go.</summary>
/// <param name="size">A power of two.</param>
internal readonly struct DelayLine(int size)
{
    private const int Margin = 8;

    private readonly float[] data = new float[2 * size + Margin];

    public void Clear() => Array.Clear(data);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Write(int at, Vector<float> samples)
    {
        samples.CopyTo(data, at & (size - 1));
        samples.CopyTo(data, (at & (size - 1)) + size);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector<float> Read(int at) => new(data, at & (size - 1));

    /// <summary>Reads as if after a wall, which swallows the highs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector<float> ReadSoft(int at)
    {
        int i = (at - 2) & (size - 1);
        Vector<float> a = new(data, i), b = new(data, i + 1), c = new(data, i + 2), d = new(data, i + 3), e = new(data, i + 4);
        return (a + e) * .1f + (b + d) * .25f + c * .3f;
    }

    /// <summary>Turns a click into a puff: all frequencies pass, each a little later than the next.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector<float> Smear(int at, int delay, Vector<float> input)
    {
        var output = Read(at - delay) - input * .6f;
        Write(at, input + output * .6f);
        return output;
    }
}
