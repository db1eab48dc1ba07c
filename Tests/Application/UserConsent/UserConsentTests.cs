/*
 * Checks what is kept after a player answers the consent screens, leaves them, or has answered
 * before. Ask opens the question and lets a second pass, the tests then tap buttons by their text,
 * and Kept reads the resulting flags from the controller. Whether the task of the question has
 * completed tells if the player may go on.
 */
namespace Quandrel.Tests.Application.UserConsent;

using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Xunit;

/// <summary>Answers the consent screens as a player does.</summary>
public sealed class UserConsentTests : IDisposable
{
    private readonly PlayerServices services = new();

    private (bool Analytics, bool Age, bool Ads, bool MustAsk) Kept
    {
        get
        {
            var consent = services.Get<IUserConsentController>();
            return (consent.HasConsentForAnalytics, consent.IsLegalAge, consent.HasConsentForPersonalizedAds, consent.HasOutdatedConsent);
        }
    }

    public void Dispose() => services.Dispose();

    [Fact]
    public void A_new_player_accepts_all_and_is_not_asked_again()
    {
        Assert.True(Kept.MustAsk);
        var question = Ask();
        services.Tap("Terms of service");
        // Neither reading the terms nor holding Escape for a second counts as an answer.
        Input.Hands.Hold(Key.Escape);
        services.World.Step(60);
        Assert.Contains("terms-of-service", Assert.Single(services.Outside.Links));
        Assert.False(question.IsCompleted);
        services.Tap("Accept all");
        services.World.Step(60);
        Assert.True(question.IsCompletedSuccessfully);
        Assert.Equal((true, true, true, false), Kept);
        // With an answer kept, the task completes without a tap.
        Assert.True(Ask().IsCompletedSuccessfully);
    }

    [Fact]
    public void Who_leaves_during_the_question_has_agreed_to_nothing()
    {
        services.ConsentToAnalytics(true);
        // Without the saved version the question is due again, although consent to analytics was
        // given before.
        services.Get<Preferences>().Remove("Quandrel.Application.UserConsent.Version");
        using var leaving = new CancellationTokenSource();
        var question = services.Get<IUserConsentUIController>().TryShowConsentUI(leaving.Token);
        services.World.Step(60);
        leaving.Cancel();
        services.World.Step();
        Assert.True(question.IsCanceled);
        // The earlier consent to analytics doesn't survive leaving the question that was to renew
        // it.
        Assert.Equal((false, false, false, false), Kept);
    }

    [Fact]
    public void One_by_one_only_legal_age_is_needed()
    {
        var question = Ask();
        services.Tap("Customize");
        services.World.Step(60);
        // Continue without the age switch leaves the question open. The same button completes it
        // once the switch is on, with analytics and ads still refused.
        services.Tap("Continue");
        services.World.Step(60);
        Assert.False(question.IsCompleted);
        services.Tap("I am of legal age/Switch");
        services.Tap("Continue");
        services.World.Step(60);
        Assert.True(question.IsCompletedSuccessfully);
        Assert.Equal((false, true, false, false), Kept);
    }

    /// <summary>
    /// The task comes back after 60 frames, either completed because nothing had to be asked or
    /// with the screen open for taps.
    /// </summary>
    private Task Ask()
    {
        var question = services.Get<IUserConsentUIController>().TryShowConsentUI(default);
        services.World.Step(60);
        return question;
    }
}
