/*
 * Adds a voice to what the strip's left and right buffers already hold. Voice works in blocks: for
 * each it sets pitch, target gain and three band filters once, fills a small buffer with
 * harmonics, then filters and mixes sample by sample. Mouth supplies the filter frequencies.
 * Phase, gain and filters carry over from block to block, so the sound has no seams.
 */
namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

internal sealed partial class Strip
{
    /// <summary>A little creature: a humming source through the mouth.</summary>
    /// <param name="vowels">Such as "ua": passed in even steps.</param>
    /// <param name="small">1 a grown-up, 1.5 a toy.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Voice(string vowels, Glide pitch, Envelope shape, double at = 0, double level = 1, double small = 1.3,
        double breath = .1, double growl = 0, double bright = .8, double pan = 0)
    {
        int start = (int)(at * Rate), count = (int)(shape.Length * Rate);
        // The last block can run up to 15 samples past count; Reach keeps Block spare samples for
        // that.
        Reach(start + count);
        var sides = Pan(level * 2.2, pan);
        StereoFilter low = default, middle = default, high = default;
        double phase = 0, shake = 0, rough = 0;
        float gain = shape.At(0), air = (float)breath;
        Span<float> source = stackalloc float[Block];
        var local = noise;                                      // a local is quicker than a field
        for (int n = 0; n < count; n += Block)
        {
            double time = (double)n / Rate;
            var mouth = Mouth(vowels, time / shape.Length) * (float)small;
            low.Set(mouth.X, 5);
            middle.Set(mouth.Y, 7);
            high.Set(mouth.Z, 8);
            shake += (local.Next() - shake) * .05;
            rough += Math.Tau * 27 * Block / Rate * (1 + shake);
            double hertz = pitch.At(time) * transpose * (1 + .04 * shake + .03 * growl * Math.Sin(rough));
            float ratio = Tame(bright, hertz);
            // Growl swings the gain between full and 1 - 0.7 * growl, in step with its wobble of
            // the pitch.
            float next = shape.At(time + (double)Block / Rate) * (float)(1 - growl * (.35 + .35 * Math.Sin(rough))), step = (next - gain) / Block;
            // Block must stay a multiple of Wide, or the last CopyTo would overrun source.
            for (int i = 0; i < Block; i += Wide)
            {
                var turns = (Lanes + new Vector<float>(i)) * (float)(hertz / Rate) + new Vector<float>((float)phase);
                (Harmonics(turns, ratio, false) * (1 - ratio)).CopyTo(source[i..]);
            }

            phase += hertz / Rate * Block;
            // Only the fraction of a turn matters; dropping whole turns keeps the float phase
            // precise in long sounds.
            phase -= Math.Floor(phase);
            for (int i = 0; i < Block; i++)
            {
                // X is the middle, Y the difference between the sides: the breath spreads out
                // while the hum stays central.
                var sample = new Vector2(source[i] + local.Next() * air, local.Next() * air * .5f);
                sample = (low.Band(sample) + .6f * middle.Band(sample) + .25f * high.Band(sample) + new Vector2(.1f * source[i], 0)) * gain;
                left[start + n + i] += (sample.X + sample.Y) * sides.X;
                right[start + n + i] += (sample.X - sample.Y) * sides.Y;
                gain += step;
            }

            gain = next;
        }

        // Later layers and Between draw on from here.
        noise = local;
    }

    // The three resonances of a mouth on its way through the vowels.
    private static Vector3 Mouth(string vowels, double progress)
    {
        // Needs at least one vowel. The cap keeps the last step just short of its end: "ua" is
        // halfway at progress 0.25 and stays on 'a' from about 0.5.
        double way = Math.Min(progress * vowels.Length, vowels.Length - 1.001), part = way - (int)way;
        return Vector3.Lerp(Mouth(vowels[(int)way]), Mouth(vowels[Math.Min((int)way + 1, vowels.Length - 1)]), (float)(part * part * (3 - 2 * part)));
    }

    private static Vector3 Mouth(char vowel) => vowel switch
    {
        'a' => new(780, 1250, 2600),
        'e' => new(480, 1850, 2550),
        'i' => new(300, 2200, 2950),
        'o' => new(470, 880, 2500),
        _ => new(330, 720, 2400),
    };
}
