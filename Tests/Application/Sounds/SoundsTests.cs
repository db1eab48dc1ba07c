/*
 * Checks which clips reach the world's SoundSystem, and at what pitch, when sounds are played
 * directly or through buttons and toggles. The constructor registers the sound content, SetUp then
 * loads it by stepping the world, and nothing is heard until sounds are also enabled. A separate
 * theory covers the conversion of scale steps to pitch.
 */
namespace Quandrel.Tests.Application.Sounds;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class SoundsTests : IDisposable
{
    private readonly World world = new();
    private readonly SoundsController sounds = new();

    public SoundsTests() => Content.RegisterAll(typeof(SoundsContent).Assembly);

    public void Dispose()
    {
        sounds.Dispose();
        world.Dispose();
    }

    private IEnumerable<(SoundClip, float)> Heard => world.Get<SoundSystem>().Played.Select(static sound => (sound.Clip, sound.Pitch));

    /// <summary>
    /// Setup needs the world to move before it can end, so it is started, given ten steps and then
    /// required to be done. Waiting for it here would block the steps it needs.
    /// </summary>
    private void SetUp()
    {
        var setup = sounds.Setup(default);
        world.Step(10);
        Assert.True(setup.IsCompletedSuccessfully);
    }

    [Fact]
    public void Each_channel_has_its_own_pitch_and_all_are_silent_until_switched_on()
    {
        sounds.SetSoundsEnabled(true);
        sounds.Play(SoundBook.Pop, 1, 1, ISoundsController.Source.FX1);
        // Sounds are enabled but not set up, so playing does nothing and there is no default clip
        // yet.
        Assert.False(sounds.DefaultPop.HasValue);
        sounds.SetSoundsEnabled(false);
        SetUp();
        sounds.Play(SoundBook.Pop, 1, 1, ISoundsController.Source.FX1);
        Assert.Empty(Heard);

        sounds.SetSoundsEnabled(true);
        sounds.Play(SoundBook.Star, 1.5f, 1, ISoundsController.Source.FX2);
        sounds.Play(SoundBook.Pop, 1, 1, ISoundsController.Source.FX1);
        // The scene goes away in the middle, and the coin must still be heard afterwards: the
        // channels may not live in the active scene.
        Scenes.Unload(Scenes.Active);
        world.Step();
        sounds.Play(SoundBook.Coin, 2, 1, ISoundsController.Source.FX3);
        Assert.Equal([(SoundBook.Star, 1.5f), (SoundBook.Pop, 1), (SoundBook.Coin, 2)], Heard);
    }

    /// <summary>
    /// Buttons stay silent until their generator gets the controller. The first tap comes before
    /// that and "Mute" has no generator at all, so four sounds remain: tap, close, and the toggle,
    /// which uses the tap clip for on and the close clip for off.
    /// </summary>
    [Fact]
    public void Buttons_and_switches_sound_once_their_screen_runs()
    {
        SetUp();
        sounds.SetSoundsEnabled(true);
        var (tap, close, mute, toggle) = (new Button(), new Button(), new Button(), new Toggle());
        SoundGeneratorBehaviour[] generators = [new(), new(), new()];
        Scenes.Active.Add(new SceneObject("Panel", Canvas.NewRect())
        {
            new SceneObject("Tap", new RectTransform()) { tap, generators[0], new SoundButtonTapBehaviour() },
            new SceneObject("Close", new RectTransform()) { close, generators[1], new SoundButtonCloseBehaviour() },
            new SceneObject("Mute", new RectTransform()) { mute, new SoundButtonTapBehaviour() },
            new SceneObject("Toggle", new RectTransform()) { toggle, generators[2], new SoundUIToggleBehaviour() },
        });
        world.Step();
        tap.Click();
        foreach (var generator in generators) generator.Setup(sounds);
        tap.Click();
        close.Click();
        mute.Click();
        toggle.IsOn = true;
        toggle.IsOn = false;

        var (tapClip, closeClip) = (sounds.DefaultUIButtonTapSound, sounds.DefaultUIButtonCloseSound);
        // The defaults are options, so the clips that were heard are wrapped to compare with them.
        Assert.Equal([tapClip, closeClip, tapClip, closeClip], Heard.Select(static sound => new Quandrel.Utils.Option<SoundClip>(sound.Item1)));
    }

    /// <summary>
    /// A pitch is 2 to the power of semitones / 12, and seven steps make an octave of 12. Major
    /// step 8 is an octave and one step, 12 + 2 = 14; step -1 is the seventh of the octave below,
    /// 11 - 12 = -1, and -8 lies an octave under that at -13. Minor -2 is 8 - 12 = -4.
    /// </summary>
    [Theory]
    [InlineData(SoundPitchHelper.Scale.Major, 0, 0)]
    [InlineData(SoundPitchHelper.Scale.Major, 1, 2)]
    [InlineData(SoundPitchHelper.Scale.Major, 8, 14)]
    [InlineData(SoundPitchHelper.Scale.Major, -1, -1)]
    [InlineData(SoundPitchHelper.Scale.Major, -7, -12)]
    [InlineData(SoundPitchHelper.Scale.Major, -8, -13)]
    [InlineData(SoundPitchHelper.Scale.Minor, 2, 3)]
    [InlineData(SoundPitchHelper.Scale.Minor, -2, -4)]
    public void Steps_of_a_scale_are_so_many_semitones(SoundPitchHelper.Scale scale, int steps, int semitones) =>
        Assert.Equal(Math.Pow(2, semitones / 12.0), SoundPitchHelper.GetMusicalScalePitch(scale, steps), 5);
}
