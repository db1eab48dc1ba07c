namespace Quandrel.Application.UserConsent;

using Quandrel.Runtime;

/// <summary>Keeps the answers apart from the save, so that they outlive it, and reads them there each time.</summary>
public sealed class UserConsentController(Preferences preferences) : IUserConsentController
{
    private const string PREFS_BOOL_CONSENT_ANALYTICS = "Quandrel.Application.UserConsent.HasConsentForAnalytics";
    private const string PREFS_BOOL_CONSENT_AGE = "Quandrel.Application.UserConsent.IsLegalAge";
    private const string PREFS_BOOL_CONSENT_PERSONALIZED_ADS = "Quandrel.Application.UserConsent.HasConsentForPersonalizedAds";
    private const string PREFS_INT_CONSENT_VERSION = "Quandrel.Application.UserConsent.Version";

    /// <summary>Raise it when the terms change, and every player is asked again.</summary>
    private const int VERSION = 1;

    public bool HasConsentForAnalytics => Get(PREFS_BOOL_CONSENT_ANALYTICS);

    public bool IsLegalAge => Get(PREFS_BOOL_CONSENT_AGE);

    public bool HasConsentForPersonalizedAds => Get(PREFS_BOOL_CONSENT_PERSONALIZED_ADS);

    public bool HasOutdatedConsent => preferences.GetInt(PREFS_INT_CONSENT_VERSION) < VERSION;

    /// <summary>One write for all: half an answer never reaches the disk.</summary>
    public void SetConsent(bool hasConsentForAnalytics, bool isLegalAge, bool hasConsentForPersonalizedAds)
    {
        Set(PREFS_BOOL_CONSENT_ANALYTICS, hasConsentForAnalytics);
        Set(PREFS_BOOL_CONSENT_AGE, isLegalAge);
        Set(PREFS_BOOL_CONSENT_PERSONALIZED_ADS, hasConsentForPersonalizedAds);
        preferences.Set(PREFS_INT_CONSENT_VERSION, VERSION);
        preferences.Save();
    }

    private bool Get(string key) => preferences.GetInt(key) > 0;

    private void Set(string key, bool value) => preferences.Set(key, value ? 1 : 0);
}
