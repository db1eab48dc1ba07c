/*
 * Plays short knocks onto a tape and checks which faults HearingTest reads from it. Three
 * neighbours of height .2 come first as the measure, and after 60 steps the sound in question
 * follows, in one or more copies.
 */
namespace Quandrel.Tests.Playtest;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class HearingTestTests : IDisposable
{
    private readonly World world = new();
    private readonly Tape tape = new();
    private readonly SoundSource source = new();

    public HearingTestTests() => Scenes.Active.Add(new SceneObject("Source") { source });

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Against neighbours of .2, a height of .002 is a hundredth and .9 more than four times as
    /// much. Two copies of .6 add up to nearly 1.2. A null stands for no fault at all, whereas a
    /// text has to begin just one of the lines.
    /// </summary>
    [Theory]
    [InlineData("good", .2f, 1, null)]
    [InlineData("faint", .002f, 1, "\"faint\" can't be heard")]
    [InlineData("loud", .9f, 1, "\"loud\" is twice as loud as its neighbours")]
    [InlineData("crowded", .2f, 4, "many a \"crowded\" drown the rest at frame")]
    [InlineData("cut", .6f, 2, "the device cuts off")]
    public void Whoever_can_not_listen_reads_what_does_not_fit_in(string name, float height, int copies, string? fault)
    {
        foreach (string neighbour in (string[])["one", "other", "third"]) tape.Play(source, Knock(neighbour, .2f), 1);
        Run();
        for (int i = 0; i < copies; i++)
        {
            source.Pitch = 1 + i * .001f;                       // or they were one and the same
            tape.Play(source, Knock(name, height), 1);
        }

        Run();
        if (fault is null) Assert.Empty(HearingTest.Faults(tape));
        else Assert.Contains(HearingTest.Faults(tape), line => line.StartsWith(fault, StringComparison.Ordinal));
    }

    private readonly Dictionary<string, SoundClip> clips = [];

    /// <summary>
    /// A clip is made once for each name, so the height of a later call with the same name is
    /// ignored. The whole-number division n / 2 puts each value down twice in a row.
    /// </summary>
    private SoundClip Knock(string name, float height) => clips.TryGetValue(name, out var clip) ? clip : clips[name] = new(name, 1, 0, (_, _) =>
    {
        var samples = new float[SoundClip.Rate / 2];
        for (int n = 0; n < samples.Length; n++) samples[n] = height * MathF.Sin(n / 2 * .1f);
        return samples;
    });

    private void Run()
    {
        for (int i = 0; i < 60; i++) tape.Advance();
    }
}
