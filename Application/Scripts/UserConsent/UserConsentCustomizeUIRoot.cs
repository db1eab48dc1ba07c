/*
 * Turns three toggles into one answer on the handle and ties the continue button to the legal-age
 * toggle. Each change of a toggle runs UpdateResult, so the answer is already complete when the
 * click on continue ends Idle.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.Haptics;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>All switches start off; only a player of legal age gets on.</summary>
public sealed class UserConsentCustomizeUIRoot : UIRoot<UserConsentCustomizeUIHandle>
{
    private const float DISABLED_ALPHA = 0.5f;

    public required Toggle _personalizedAdsToggle;
    public required Toggle _analyticsToggle;
    public required Toggle _legalAgeToggle;
    public required Button _privacyPolicyButton;
    public required Button _termsOfServicesButton;
    public required Button _continueButton;
    public required Label _continueButtonText;
    public required HapticsGeneratorBehaviour _hapticsGeneratorBehaviour;

    protected override void Init()
    {
        foreach (var toggle in new[] { _personalizedAdsToggle, _analyticsToggle, _legalAgeToggle })
        {
            toggle.SetSilently(false);
            toggle.Changed += _ => UpdateResult();
        }

        // The reset above does not go through UpdateResult, so the button is locked here; the
        // handle needs no write, as its result starts all false.
        AllowToContinue(false);
        _termsOfServicesButton.Clicked += UIHandle.Callbacks.OnTermsOfServiceButtonClick;
        _privacyPolicyButton.Clicked += UIHandle.Callbacks.OnPrivacyPolicyButtonClick;
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton() => true;

    private void UpdateResult()
    {
        _hapticsGeneratorBehaviour.LightFeedback();
        // Follows the toggle both ways: switching the age off again locks the button again.
        AllowToContinue(_legalAgeToggle.IsOn);
        // The record takes analytics, age, ads, in that order; all are bool, so swapped arguments
        // would still compile.
        UIHandle.Result.Value = new(_analyticsToggle.IsOn, _legalAgeToggle.IsOn, _personalizedAdsToggle.IsOn);
    }

    private void AllowToContinue(bool isAllowed)
    {
        _continueButton.Interactable = isAllowed;
        _continueButtonText.Alpha = isAllowed ? 1 : DISABLED_ALPHA;
    }
}
