namespace Quandrel.Application.UserConsent;

/// <summary>Asks the player for consent, and lets them change their mind.</summary>
public interface IUserConsentUIController
{
    /// <summary>Asks at the first start; over at once when the player has answered already.</summary>
    Task TryShowConsentUI(CancellationToken ct);

    Task ShowEditGivenConsentUI(CancellationToken ct);

    void OpenPrivacyPolicy();
}
