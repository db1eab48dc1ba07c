/*
 * Taps through the settings screen and checks what follows from it: the volume, the saved
 * settings, the analytics events, the opened links and the consent. The constructor binds an
 * EventBook as the analytics controller and applies the settings once before any screen is shown.
 * Open shows the screen, steps 60 frames and hands back a task that completes when the screen
 * closes. Tests therefore step another 60 frames after a closing tap or key before they look at
 * that task.
 */
namespace Quandrel.Tests.Application.Settings;

using Quandrel.Application.Analytics;
using Quandrel.Application.Platform;
using Quandrel.Application.Settings;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Xunit;

/// <summary>Uses the settings screen as a player does.</summary>
public sealed class SettingsTests : IDisposable
{
    private readonly EventBook events = new();
    private readonly PlayerServices services;
    private readonly ISettingsController settings;

    public SettingsTests()
    {
        services = new(bind: bindings =>
        {
            bindings.BindInstance<IAnalyticsController>(events);
            bindings.BindInstance(new ProductLinks("help@example.org", ""));
        });
        settings = services.Get<ISettingsController>();
        settings.ApplyCurrentSettings();
    }

    /// <summary>
    /// Asks the sound system anew on each read, so a test sees the volume as it is right after a
    /// tap.
    /// </summary>
    private float Volume => services.World.Get<SoundSystem>().MasterVolume;

    public void Dispose() => services.Dispose();

    [Fact]
    public void Sounds_off_is_silence_at_once_and_is_kept()
    {
        Assert.Equal((true, true, 1), (settings.AreSoundsEnabled, settings.AreHapticsEnabled, Volume));
        var screen = Open();
        services.Tap("Sounds/Switch");
        Assert.Equal(0, Volume);
        // The fallback for a save without settings is (true, true), which differs from the
        // expected (false, true); a choice that was not kept therefore fails here.
        Assert.Equal(
            (false, true),
            services.Save.SettingsSaveState.Match(static kept => (kept.HasSoundsEnabled, kept.HasHapticsEnabled), static () => (true, true)));

        services.Tap("Popup/Cross");
        services.World.Step(60);
        Assert.True(screen.IsCompletedSuccessfully);
        // The whole list is compared in order. One tap on the switch gives two entries, the
        // disable event and the new value of sounds.
        Assert.Equal(["settings_open", "settings_sounds_disable", "sounds:=False", "settings_close"], events.Events);

        // A newly opened screen has to take its switch from the saved settings, so it starts
        // switched off, and one tap brings the volume back to 1.
        Open();
        Assert.False(services.Find("Sounds/Switch").Require<Toggle>().IsOn);
        services.Tap("Sounds/Switch");
        Assert.Equal(1, Volume);
    }

    [Fact]
    public void The_screen_closes_by_the_back_key_and_by_a_tap_beside_it()
    {
        var screen = Open();
        Input.Hands.Hold(Key.Escape);
        services.World.Step(60);
        // Lifted before the screen is opened again, so that a key still held cannot close the
        // second one in place of the tap.
        Input.Hands.Lift(Key.Escape);
        Assert.True(screen.IsCompletedSuccessfully);
        screen = Open();
        services.TapAt(new(5, 5));
        services.World.Step(60);
        Assert.True(screen.IsCompletedSuccessfully);
    }

    [Fact]
    public void Its_links_open_and_consent_can_be_withdrawn_on_top_of_it()
    {
        // Consent is given first so that there is something to withdraw; at the end only analytics
        // may have turned false.
        services.ConsentToAnalytics(true);
        var screen = Open();
        services.Tap("Support");
        services.Tap("Privacy policy");
        Assert.Equal(2, services.Outside.Links.Count);
        Assert.Equal("mailto:help@example.org?subject=Tumblewick%20Feedback", services.Outside.Links[0]);
        Assert.Contains("privacy-policy", services.Outside.Links[1]);

        services.Tap("Revoke consent");
        services.World.Step(60);
        services.Tap("Analytics/Switch");
        services.Tap("Continue");
        services.World.Step(60);
        var consent = services.Get<IUserConsentController>();
        Assert.Equal((false, true, true), (consent.HasConsentForAnalytics, consent.IsLegalAge, consent.HasConsentForPersonalizedAds));
        // The consent popup lay on top, so finishing it must leave the settings screen open and
        // its task pending.
        Assert.False(screen.IsCompleted);
    }

    /// <summary>
    /// Returns the pending task without awaiting it; awaiting would block, since the frames that
    /// close the screen are stepped by the test.
    /// </summary>
    private Task Open()
    {
        var screen = settings.ShowSettingsUI(default);
        services.World.Step(60);
        return screen;
    }
}
