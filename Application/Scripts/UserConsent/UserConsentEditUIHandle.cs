/*
 * Brings the consents given so far into the edit screen and the new positions of its switches back
 * out, through a property shared with the caller.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.UI;
using R3;

/// <summary>Lets the player change what they agreed to.</summary>
public sealed class UserConsentEditUIHandle : UIHandle
{
    /// <summary>
    /// Ads come before analytics here but after it in UIResult; both are bool, so a mix-up would
    /// still compile.
    /// </summary>
    public UserConsentEditUIHandle(bool isPersonalizedAdsEnabled, bool isAnalyticsEnabled, out ReadOnlyReactiveProperty<UIResult> result)
    {
        IsPersonalizedAdsEnabled = isPersonalizedAdsEnabled;
        IsAnalyticsEnabled = isAnalyticsEnabled;
        result = Result;
    }

    public override string AddressableKey => "UserConsentEditUI";

    public override bool IsBlockingLowerUI => true;

    public bool IsPersonalizedAdsEnabled { get; }

    public bool IsAnalyticsEnabled { get; }

    public ReactiveProperty<UIResult> Result { get; } = new();

    /// <summary>How the switches stand.</summary>
    public readonly record struct UIResult(bool HasConsentForAnalytics, bool HasConsentForPersonalizedAds);
}
