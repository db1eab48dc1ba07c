/*
 * Checks that a player's choices reach the whole application and not just the screen where they
 * are made. One test turns the sounds off, closes the application and starts a second one from the
 * last written save. The other plays for a minute with or without analytics consent and compares
 * the reports that got out. Both use a selection that waits until it is cancelled, so no game
 * interferes.
 */
namespace Quandrel.Tests.Application.Shell;

using Quandrel.Application.Ads;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Settings;
using Quandrel.Runtime;
using Xunit;

/// <summary>What players choose holds for the application as a whole.</summary>
public sealed class ChoicesTests
{
    /// <summary>
    /// Both are numbers of frames; the minute is worked out from the frame rate of the world clock.
    /// </summary>
    private const int LongEnough = 3000, OneMinute = 60 * WorldClock.FramesPerSecond;

    private static Template<GameContext> Selection => ScriptedGame.Template("gameselection", static async ct =>
    {
        await Wait.Cancelled(ct);
        return new("");
    });

    [Fact]
    public void Sounds_off_is_silence_at_once_and_after_a_restart()
    {
        using var application = new RunningApplication(null, Selection);
        application.Start();
        application.World.Step(LongEnough);
        var sound = application.World.Get<SoundSystem>();
        Assert.Equal(1, sound.MasterVolume);
        application.Services.Resolve<ISettingsController>().SetSoundsEnabled(false);
        Assert.Equal(0, sound.MasterVolume);
        // Closing comes first because the next application starts from the last document in this
        // one's file.
        application.Dispose();

        using var next = new RunningApplication(application.File.Writes[^1], Selection);
        next.Start();
        next.World.Step(LongEnough);
        Assert.Equal(0, next.World.Get<SoundSystem>().MasterVolume);
    }

    /// <summary>The wrapper that lets every event through stands in for the usual one, so that consent alone decides.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_consent_no_report_leaves_from_the_start_to_a_minute_of_play(bool consents)
    {
        using var application = new RunningApplication(null, Selection) { Bind = static bindings => bindings.BindSingle<FirebaseSDKController>() };
        // Set before Start, so that reports sent during the start are covered as well.
        application.ConsentToAnalytics(consents);
        application.Start();
        application.World.Step(LongEnough);
        // From here on the test provokes reports: a changed setting, a rewarded video, a pause
        // with its return, and then a minute of play.
        application.Services.Resolve<ISettingsController>().SetHapticsEnabled(false);
        application.Services.Resolve<IAdsController>().ShowPreloadedRewardedVideo("chest", default).Forget();
        Attention.Current.IsPaused.Value = true;
        Attention.Current.IsPaused.Value = false;
        application.World.Step(OneMinute);

        string[] reports =
        [
            "heartbeat_analytics_event", "social: active", "social: f_start_game_1", "app_start session=1 sc=0 chests_opened=0", "haptics:=False",
            "ads_rewarded_view_complete source=chest",
        ];
        // With consent, Except leaves the expected reports that are missing, so additional ones
        // are allowed. Without consent not a single report may have left.
        if (consents) Assert.Empty(reports.Except(application.Outside.Reports));
        else Assert.Empty(application.Outside.Reports);
    }
}
