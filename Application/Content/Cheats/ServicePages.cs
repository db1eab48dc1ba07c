/*
 * Registers three console pages that try out services of the application: playing sounds,
 * scheduling a notification and watching a video. Each builder makes its cells, hands their
 * components to the page's component and lists the cells in rows. Labels made with an empty Text()
 * are those the component gets to write into; the captions that stay are given their words here.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Ads.Cheats;
using Quandrel.Application.Notifications.Cheats;
using Quandrel.Application.Sounds.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;
using static CheatsParts;

/// <summary>The console's pages for sounds, notifications and videos.</summary>
public sealed class ServicePages : Content
{
    public override void Register()
    {
        CheatsParts.Register("Sounds", Sounds);
        CheatsParts.Register("Notifications", Notifications);
        CheatsParts.Register("Ads", Ads);
    }

    private static SceneObject Sounds()
    {
        SceneObject file = Choice("Pop", "Pop 2", "Show", "Hide", "Tap", "Close", "Experience"), scale = Choice("Minor", "Major"),
            play = Key("Play", Theme.Go);
        // The numbers are the lowest, the highest and the first value. Pitch and volume begin at
        // 1, the delay at 0.5 within 0.1 to 3, and the offset at 0, in the middle of -14 to 14.
        // Each slider has an empty label beside it, which the page gets too.
        SceneObject pitchText = Text(), pitch = Slider(0.25f, 4, 1), volumeText = Text(), volume = Slider(0, 1, 1);
        SceneObject delayText = Text(), delay = Slider(0.1f, 3, 0.5f), offsetText = Text(), offset = Slider(-14, 14, 0);
        // A row makes its cells grow and stretches them. The switch has a fixed size of 132 by 72,
        // so it goes into a plain cell that takes the stretching in its stead.
        var repeat = Widgets.Switch(RectTransform.At(Anchor.Centre, 0, 0, 132, 72), false);
        var source = new SoundSource();
        // The page plays through this source, but it needs an object to live on; the play key
        // lends its own.
        play.Add(source);
        return Page("Sounds", new SoundsCheatPageUI
        {
            _soundFileDropdown = file.Require<Dropdown>(), _playButton = play.Require<Button>(), _audioSource = source,
            _pitchLabel = pitchText.Require<Label>(), _pitchSlider = pitch.Require<SliderBar>(),
            _volumeLabel = volumeText.Require<Label>(), _volumeSlider = volume.Require<SliderBar>(),
            _repeatToggle = repeat.Require<Toggle>(), _repeatDelayLabel = delayText.Require<Label>(), _repeatDelaySlider = delay.Require<SliderBar>(),
            _musicalScaleOffsetLabel = offsetText.Require<Label>(), _musicalScaleOffsetSlider = offset.Require<SliderBar>(),
            _musicalScaleDropdown = scale.Require<Dropdown>(),
        }, Row(pitchText, pitch), Row(volumeText, volume), Row(offsetText, offset), Row(delayText, delay),
            Row(Text("Repeat"), new SceneObject("Cell", RectTransform.At(Anchor.Centre, 0, 0, 100, 100)) { repeat }), Row(play), Row(file, scale));
    }

    private static SceneObject Notifications()
    {
        var schedule = Key("One in ten seconds");
        // The log goes into the list without a Row around it, because a row has a fixed height.
        // Here the width is kept and the height follows the wrapped text, so that it can grow to
        // several lines.
        var log = new SceneObject("Schedule", RectTransform.At(Anchor.Top, 0, 0, RowWidth, RowHeight))
        {
            new Label("", Theme.Plain(40, TextAlign.Left) with { Wrap = true }), new FittedSize { FitWidth = false },
        };
        return Page(
            "Notifications",
            new NotificationsCheatsPageUI { _scheduleTestNotificationButton = schedule.Require<Button>(), _scheduleLog = log.Require<Label>() },
            Row(schedule), log);
    }

    private static SceneObject Ads()
    {
        // The status starts empty and has a row to itself, with the whole width for its text; the
        // two keys share the next.
        SceneObject status = Text(), refresh = Key("Look again"), watch = Key("Watch", Theme.Video);
        return Page("Ads", new AdsCheatsPageUI
        {
            _statusLabel = status.Require<Label>(), _refreshButton = refresh.Require<Button>(), _watchAdButton = watch.Require<Button>(),
        }, Row(status), Row(refresh, watch));
    }
}
