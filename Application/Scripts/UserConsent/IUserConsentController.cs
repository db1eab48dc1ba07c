namespace Quandrel.Application.UserConsent;

/// <summary>What the player has agreed to.</summary>
public interface IUserConsentController
{
    void SetConsent(bool hasConsentForAnalytics, bool isLegalAge, bool hasConsentForPersonalizedAds);

    bool HasConsentForAnalytics { get; }

    bool IsLegalAge { get; }

    bool HasConsentForPersonalizedAds { get; }

    /// <summary>True when the player was never asked, or the terms have changed since.</summary>
    bool HasOutdatedConsent { get; }
}
