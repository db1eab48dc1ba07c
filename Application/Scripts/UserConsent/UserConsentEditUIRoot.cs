/*
 * Starts two toggles from the handle's values and writes both positions back during Init and after
 * each change. Continue, close and the back button all end the same wait, so none of them discards
 * a change.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.Haptics;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Whichever way it is left, the switches count as they stand.</summary>
public sealed class UserConsentEditUIRoot : UIRoot<UserConsentEditUIHandle>
{
    public required Toggle _personalizedAdsToggle;
    public required Toggle _analyticsToggle;
    public required Button _continueButton;
    public required Button _closeButton;
    public required HapticsGeneratorBehaviour _hapticsGeneratorBehaviour;

    protected override void Init()
    {
        _personalizedAdsToggle.SetSilently(UIHandle.IsPersonalizedAdsEnabled);
        _analyticsToggle.SetSilently(UIHandle.IsAnalyticsEnabled);
        _personalizedAdsToggle.Changed += _ => UpdateResult();
        _analyticsToggle.Changed += _ => UpdateResult();
        // Without this call the result would stay all false, and leaving with nothing touched
        // would withdraw both consents.
        UpdateResult();
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton, _closeButton);

    protected override bool HandleAndroidBackButton()
    {
        // Clicks the close button so that Idle ends the same way as by touch.
        _closeButton.Click();
        return true;
    }

    private void UpdateResult()
    {
        _hapticsGeneratorBehaviour.LightFeedback();
        UIHandle.Result.Value = new(_analyticsToggle.IsOn, _personalizedAdsToggle.IsOn);
    }
}
