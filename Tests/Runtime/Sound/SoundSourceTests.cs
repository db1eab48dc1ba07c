/*
 * Checks how plays on a SoundSource reach the output and the record of the SoundSystem, and how a
 * SoundClip splits a pitch into a rendering step and a bend. The tests attach a listening
 * ISoundOutput, call Play, advance the world by frames and compare what was heard. xUnit makes a
 * new instance of the class for each test, so world and source start fresh.
 */
namespace Quandrel.Tests.Runtime.Sound;

using Quandrel.Runtime;
using Xunit;

public sealed class SoundSourceTests : IDisposable
{
    private readonly World world = new();
    /// <summary>
    /// Its 2 * Rate values last one second, which the test of IsPlaying counts on.
    /// </summary>
    private readonly SoundClip second = new("second", 1, 0, (_, _) => new float[2 * SoundClip.Rate]);
    private readonly SoundSource source = new();

    /// <summary>
    /// The field initialisers have run by now, so Scenes.Active is the scene of the new world.
    /// </summary>
    public SoundSourceTests() => Scenes.Active.Add(new SceneObject("Source") { source });

    public void Dispose() => world.Dispose();

    private sealed class Ear : ISoundOutput
    {
        public List<string> Heard { get; } = [];
        public float Volume { set => Heard.Add($"master {value}"); }
        public void Play(SoundSource source, SoundClip clip, float volume) => Heard.Add($"{clip} {source.Pitch} {volume}");
        public void Bend(SoundSource source) => Heard.Add($"bend {source.Pitch}");
        public void LetGo() => Heard.Add("let go");
        public void Dispose() => Heard.Add("closed");
    }

    private sealed class Loudness : ISoundOutput
    {
        public List<float> Heard { get; } = [];
        public float Volume { set { } }
        public void Play(SoundSource source, SoundClip clip, float volume) => Heard.Add(volume);
        public void Bend(SoundSource source) { }
        public void LetGo() { }
        public void Dispose() { }
    }

    [Fact]
    public void One_shots_keep_their_volume_and_share_the_pitch()
    {
        var ear = new Ear();
        var sounds = world.Get<SoundSystem>();
        // Set before the output is attached, so the output must be told on arrival: .5 reaches it
        // as 0.315, and the volumes of the clips stay free of it.
        sounds.MasterVolume = .5f;
        sounds.Output = ear;
        source.Volume = .5f;
        source.Play(second);
        world.Step(WorldClock.FramesPerSecond * 5);
        source.Pitch = 2;
        // The same pitch again must not reach the output, hence the single bend below.
        source.Pitch = 2;
        source.Play(second, .5f);
        sounds.MasterVolume = 0;
        source.Object.SetActive(false);
        // From an inactive object this is neither heard nor recorded.
        source.Play(second);
        sounds.Output = null;

        Assert.Equal(["master 0.315", "second 1 0.5", "bend 2", "second 2 0.25", "master 0", "closed"], ear.Heard);
        // Five seconds are 300 frames, and .25 is the source's .5 times the .5 of the call.
        Assert.Equal([new(second, 0, 1, .5f), new(second, 300, 2, .25f)], sounds.Played);
    }

    [Fact]
    public void A_crowd_of_equal_sounds_does_not_drown_the_rest()
    {
        var loudness = new Loudness();
        world.Get<SoundSystem>().Output = loudness;
        for (int i = 0; i < 20; i++) source.Play(second);           // a heap falls over
        Assert.Equal(2, loudness.Heard.Count);
        world.Step(WorldClock.FramesPerSecond);
        source.Play(second);
        Assert.Equal(1, loudness.Heard[^1], 2);                     // one alone is as loud as ever
        for (int i = 0; i < 60; i++, world.Step()) source.Play(second);
        Assert.InRange(loudness.Heard[^1], .2f, .4f);               // and a stream of them stays audible
    }

    [Fact]
    public void A_source_plays_until_its_longest_sound_has_ended()
    {
        var tick = new SoundClip("tick", 1, 0, (_, _) => new float[200]);
        Assert.False(source.IsPlaying);
        source.Play(second);
        source.Play(tick);
        world.Step(WorldClock.FramesPerSecond - 1);
        Assert.True(source.IsPlaying);
        world.Step();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_record_keeps_the_latest_and_playing_allocates_nothing()
    {
        var sounds = world.Get<SoundSystem>();
        // One play before measuring keeps what is set up on first use out of the count.
        source.Play(second);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 1; i <= SoundRecord.Capacity + 5; i++)
        {
            source.Pitch = i;
            source.Play(second);
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(SoundRecord.Capacity, sounds.Played.Count);
        // Capacity + 6 plays were made, with pitches 1, 1, 2, 3 and so on. The six oldest (1, 1,
        // 2, 3, 4, 5) have dropped out, so the record begins at 6.
        Assert.Equal((6, SoundRecord.Capacity + 5), (sounds.Played[0].Pitch, sounds.Played[^1].Pitch));
    }

    [Theory]
    [InlineData(41, 41, 2)]         // a whole streak: never bent by more than two semitones
    [InlineData(24, 24, 2)]
    [InlineData(0, 12, 12)]         // one rendering bears an octave
    public void A_rising_clip_reaches_its_pitches_with_little_bending(int rising, int upTo, int bent)
    {
        var clip = new SoundClip("rising", 1, rising, (_, _) => []);
        for (int semitones = 0; semitones <= upTo; semitones++)
        {
            float pitch = MathF.Pow(2, semitones / 12f);
            int step = clip.StepFor(pitch);
            double bend = 12 * Math.Log2(SoundClip.BendFor(pitch, step));
            // Step and bend must add up to the wanted semitones: where the clip does not rise, 12
            // is step 0 and a bend of 12.
            Assert.Equal(semitones, step * SoundClip.Stride + bend, 3);
            Assert.InRange(Math.Abs(bend), 0, bent + .001);
        }
    }

    /// <summary>
    /// NaN fails ordered comparisons, so Math.Clamp would hand it on; here it must end at the lower
    /// bound, as zero and negatives do.
    /// </summary>
    [Theory]
    [InlineData(10.68f, 2)]
    [InlineData(float.PositiveInfinity, 2)]
    [InlineData(.1f, .5f)]
    [InlineData(0, .5f)]
    [InlineData(-1, .5f)]
    [InlineData(float.NaN, .5f)]
    public void Extreme_pitches_stay_within_an_octave_of_the_rendering(float pitch, float expected)
    {
        Assert.Equal(0, second.StepFor(pitch));
        Assert.Equal(expected, SoundClip.BendFor(pitch, 0));
    }
}
