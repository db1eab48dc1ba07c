namespace Quandrel.Application.UserConsent;

using Quandrel.Application.UI;
using R3;

/// <summary>The first question: all at once, or one by one.</summary>
public sealed class UserConsentAcceptTermsUIHandle : UIHandle
{
    public UserConsentAcceptTermsUIHandle(ICallbacks callbacks, out ReadOnlyReactiveProperty<bool> hasAcceptedAll)
    {
        Callbacks = callbacks;
        hasAcceptedAll = HasAcceptedAll;
    }

    /// <summary>The pages that can be read before answering.</summary>
    public interface ICallbacks
    {
        void OnTermsOfServiceButtonClick();

        void OnPrivacyPolicyButtonClick();
    }

    public override string AddressableKey => "UserConsentAcceptTermsUI";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; }

    public ReactiveProperty<bool> HasAcceptedAll { get; } = new(false);
}
