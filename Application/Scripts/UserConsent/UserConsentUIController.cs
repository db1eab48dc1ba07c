/*
 * Decides which consent screen comes next and passes each answer on to the consent controller. The
 * first flow goes from the accept-all screen to the customize screen, which is repeated until the
 * player states legal age; the edit flow shows a single screen. Each handle gives out a property
 * at its creation, and that property is read only after ShowUI has ended. The class is also the
 * callbacks object of the first two screens, so their page buttons open links.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.Links;
using Quandrel.Application.Platform;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Leads the player through the consent screens and keeps their answers.</summary>
public sealed class UserConsentUIController(
    IUserConsentController userConsentController,
    IUIController uiController,
    ILinksController linksController,
    ProductLinks links) : IUserConsentUIController, UserConsentAcceptTermsUIHandle.ICallbacks, UserConsentCustomizeUIHandle.ICallbacks
{
    /// <summary>All is refused before the first question, so that a player who quits there has agreed to nothing and is left in peace.</summary>
    public async Task TryShowConsentUI(CancellationToken ct)
    {
        if (!userConsentController.HasOutdatedConsent) return;
        // This also stores the current version of the terms, so the question counts as asked even
        // if a later wait is cancelled.
        userConsentController.SetConsent(false, false, false);
        var acceptTerms = new UserConsentAcceptTermsUIHandle(this, out var hasAcceptedAll);
        await uiController.ShowUI(acceptTerms, ct);
        if (hasAcceptedAll.CurrentValue)
        {
            userConsentController.SetConsent(true, true, true);
            return;
        }

        while (true)
        {
            // A new handle each round, so the answer starts again at all false.
            var customize = new UserConsentCustomizeUIHandle(this, out var result);
            await uiController.ShowUI(customize, ct);
            var answer = result.CurrentValue;
            userConsentController.SetConsent(answer.HasConsentForAnalytics, answer.IsLegalAge, answer.HasConsentForPersonalizedAds);
            if (answer.IsLegalAge) return;
            await Wait.NextFrame(ct);       // a screen that could not be shown has ended at once
        }
    }

    public async Task ShowEditGivenConsentUI(CancellationToken ct)
    {
        var edit = new UserConsentEditUIHandle(
            userConsentController.HasConsentForPersonalizedAds, userConsentController.HasConsentForAnalytics, out var result);
        await uiController.ShowUI(edit, ct);
        var answer = result.CurrentValue;
        // SetConsent writes all three values, and the edit screen has no switch for the age, so
        // the stored one is passed back unchanged.
        userConsentController.SetConsent(answer.HasConsentForAnalytics, userConsentController.IsLegalAge, answer.HasConsentForPersonalizedAds);
    }

    public void OpenPrivacyPolicy() => linksController.Open(links.PrivacyPolicy);

    void UserConsentAcceptTermsUIHandle.ICallbacks.OnTermsOfServiceButtonClick() => OpenTermsOfService();

    void UserConsentAcceptTermsUIHandle.ICallbacks.OnPrivacyPolicyButtonClick() => OpenPrivacyPolicy();

    void UserConsentCustomizeUIHandle.ICallbacks.OnTermsOfServiceButtonClick() => OpenTermsOfService();

    void UserConsentCustomizeUIHandle.ICallbacks.OnPrivacyPolicyButtonClick() => OpenPrivacyPolicy();

    private void OpenTermsOfService() => linksController.Open(links.TermsOfService);
}
