/*
 * Renders the clips of the sound book in their takes and steps and checks the samples themselves:
 * loudness, seams, silent ends, and that a rendering does not depend on those before it.
 */
namespace Quandrel.Tests.Art.Sounds;

using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class SoundBookTests
{
    /// <summary>
    /// As an amplitude this is 10 to the power of -1.9 / 20.
    /// </summary>
    private const float Ceiling = .8035f;                       // -1.9 dB

    [Fact]
    public void Every_rendering_is_heard_and_neither_clicks_nor_clips()
    {
        var faults = new List<string>();
        foreach (var clip in SoundBook.All)
        {
            for (int take = 0; take < clip.Takes; take++)
            {
                for (int step = 0; step < clip.Steps; step++)
                {
                    var samples = clip.Render(take, step);
                    string name = $"{clip} take {take} step {step}";
                    // Samples of two channels alternate, so the first pair is compared with the
                    // last pair, each channel with itself.
                    float peak = samples.Max(Math.Abs), seam = Math.Max(Math.Abs(samples[0] - samples[^2]), Math.Abs(samples[1] - samples[^1]));
                    if (!samples.All(float.IsFinite)) faults.Add(name + " is broken");
                    // The lower bound catches renderings too quiet to be heard.
                    if (peak is < .02f or > Ceiling) faults.Add($"{name} peaks at {peak}");
                    if (seam > .01f) faults.Add($"{name} jumps by {seam} where it ends or repeats");
                    if ((samples[0], samples[1], samples[^2], samples[^1]) != (0, 0, 0, 0))
                        faults.Add(name + " starts or ends with a click");
                }
            }
        }

        Assert.Empty(faults);
        Assert.Equal(SoundBook.All.Count, SoundBook.All.DistinctBy(clip => clip.Name).Count());
    }

    [Fact]
    public void A_clip_is_the_same_whatever_was_rendered_before_it()
    {
        SoundClip[] clips = [SoundBook.Villager, SoundBook.WoodBreak, SoundBook.Pop, SoundBook.Splash, SoundBook.Press];
        var first = clips.Select(clip => clip.Render(clip.Takes - 1, clip.Steps - 1)).ToArray();
        // The second round runs backwards, so the clips have other forerunners than before; state
        // carried over from one clip to the next, such as a shared random sequence, would change
        // the samples.
        for (int i = clips.Length - 1; i >= 0; i--)
        {
            var again = clips[i].Render(clips[i].Takes - 1, clips[i].Steps - 1);
            Assert.Equal(first[i], again);
        }
    }
}
