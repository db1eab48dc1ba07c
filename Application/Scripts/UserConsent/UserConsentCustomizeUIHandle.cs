/*
 * Carries the page callbacks into the customize screen and the positions of its switches out,
 * through one property that the screen writes and the caller reads.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.UI;
using R3;

/// <summary>The questions one by one.</summary>
public sealed class UserConsentCustomizeUIHandle : UIHandle
{
    public UserConsentCustomizeUIHandle(ICallbacks callbacks, out ReadOnlyReactiveProperty<UIResult> result)
    {
        Callbacks = callbacks;
        result = Result;
    }

    /// <summary>The pages that can be read before answering.</summary>
    public interface ICallbacks
    {
        void OnTermsOfServiceButtonClick();

        void OnPrivacyPolicyButtonClick();
    }

    public override string AddressableKey => "UserConsentCustomizeUI";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; }

    /// <summary>
    /// Starts as the default record, all false, so a screen that ends before any switch was touched
    /// reads as all refused and not of legal age.
    /// </summary>
    public ReactiveProperty<UIResult> Result { get; } = new();

    /// <summary>How the switches stand.</summary>
    public readonly record struct UIResult(bool HasConsentForAnalytics, bool IsLegalAge, bool HasConsentForPersonalizedAds);
}
