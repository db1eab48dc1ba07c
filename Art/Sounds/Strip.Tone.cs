/*
 * Paints a tone in blocks: pitch and brightness are read once a block, while loudness runs in a
 * straight line to the next value of the envelope. Harmonics turns a phase, counted in turns, into
 * a full spectrum without a loop over harmonics, and Sine supplies its sines. Phase and gain carry
 * over from block to block, since a jump in either would click.
 */
namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

internal sealed partial class Strip
{
    /// <summary>A steady or gliding tone.</summary>
    /// <param name="bright">How strong each harmonic is beside the one below: 0 a sine, .8 reedy.</param>
    /// <param name="hollow">Odd harmonics only.</param>
    /// <param name="thick">Cents between two copies.</param>
    /// <param name="vibrato">In semitones.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Tone(Glide pitch, Envelope shape, double at = 0, double level = 1, Glide? bright = null, bool hollow = false,
        double thick = 0, double vibrato = 0, double pan = 0)
    {
        int start = (int)(at * Rate), count = (int)(shape.Length * Rate);
        Reach(start + count);
        Glide colour = bright ?? .12;
        for (int copy = 0; copy < (thick > 0 ? 2 : 1); copy++)
        {
            // Two copies at .6 sit half a step left and right of pan; with thick = 10 they are
            // tuned 5 cents down and 5 up.
            var sides = thick > 0 ? Pan(level * .6, pan + copy - .5) : Pan(level, pan);
            double detune = transpose * Math.Pow(2, thick * (copy - .5) / 1200), phase = 0;
            float gain = shape.At(0);
            for (int n = 0; n < count; n += Block)
            {
                double time = (double)n / Rate, hertz = pitch.At(time) * detune;
                // The depth grows over the first sixth of a second, and the swing runs at 36 /
                // tau, about 5.7 a second.
                if (vibrato > 0) hertz *= 1 + .0578 * vibrato * Math.Min(1, time * 6) * Math.Sin(time * 36);
                // Tame overrules bright on high notes: at 3000 Hz the ratio is at most .316.
                float ratio = Tame(colour.At(time), hertz), next = shape.At(time + (double)Block / Rate), step = (next - gain) / Block;
                for (int i = 0; i < Block; i += Wide)
                {
                    var index = Lanes + new Vector<float>(i);
                    var samples = Harmonics(index * (float)(hertz / Rate) + new Vector<float>((float)phase), ratio, hollow);
                    Mix(start + n + i, samples * (index * step + new Vector<float>(gain)), sides);
                }

                phase += hertz / Rate * Block;
                // Keeps only the fraction of a turn, or the float phase would grow coarse in long
                // tones.
                phase -= Math.Floor(phase);
                gain = next;
            }
        }
    }

    // Keeps harmonics above 18 kHz below -60 dB, so that nothing folds back.
    private static float Tame(double bright, double hertz) => (float)Math.Min(bright, Math.Pow(10, -3 * hertz / 18000));

    /// <summary>Endlessly many harmonics, each <paramref name="ratio"/> times the one below, summed in closed form.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<float> Harmonics(Vector<float> turns, float ratio, bool hollow)
    {
        // The ratio must stay below 1, or the divisor reaches zero where the cosine is 1. A ratio
        // of .5 gives strengths 1, .5, .25; hollow keeps 1, .25, .0625 for harmonics 1, 3 and 5.
        Vector<float> sine = Sine(turns), cosine = Sine(turns + new Vector<float>(.25f)), one = new(1 + ratio * ratio);
        var sum = hollow ? one * sine / (one * one - 4 * ratio * ratio * cosine * cosine) : sine / (one - 2 * ratio * cosine);
        return sum * (1 - ratio * ratio * .5f);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<float> Sine(Vector<float> turns)
    {
        Vector<float> half = new(.5f), quarter = new(.25f);
        var x = turns - Vector.Floor(turns + half);             // -.5 .. .5
        // Folds the outer quarters inward, where the sine is the same: .4 becomes .1, and -.4
        // becomes -.1. The polynomial below is made for -.25 to .25 only.
        x = Vector.ConditionalSelect(Vector.GreaterThan(Vector.Abs(x), quarter), Vector.CopySign(half, x) - x, x);
        var square = x * x;
        var sum = square * 42.058694f - new Vector<float>(76.705859f);
        sum = sum * square + new Vector<float>(81.605249f);
        sum = sum * square - new Vector<float>(41.341702f);
        return x * (sum * square + new Vector<float>(6.2831853f));
    }
}
