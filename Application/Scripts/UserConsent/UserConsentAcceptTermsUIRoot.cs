/*
 * Wires the two page buttons to the handle's callbacks, then waits for one of the two answering
 * buttons and writes to the handle whether it was the one that accepts all.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Can only be left by an answer.</summary>
public sealed class UserConsentAcceptTermsUIRoot : UIRoot<UserConsentAcceptTermsUIHandle>
{
    public required Button _tosButton;
    public required Button _privacyPolicyButton;
    public required Button _acceptAllButton;
    public required Button _customizeButton;

    protected override void Init()
    {
        _tosButton.Clicked += UIHandle.Callbacks.OnTermsOfServiceButtonClick;
        _privacyPolicyButton.Clicked += UIHandle.Callbacks.OnPrivacyPolicyButtonClick;
    }

    protected override async Task Idle(CancellationToken ct) =>
        UIHandle.HasAcceptedAll.Value = await Button.NextClick(ct, _acceptAllButton, _customizeButton) == _acceptAllButton;

    /// <summary>
    /// Returns true with nothing done, so going back neither ends Idle nor counts as an answer.
    /// </summary>
    protected override bool HandleAndroidBackButton() => true;
}
