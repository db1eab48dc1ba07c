/*
 * Carries the friend whose house is visited, and the callback for a like, to
 * VisitingSocialPlayerUIRoot. The screen does not block the UI below it.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.Application.UI;

/// <summary>The screen over a friend's house.</summary>
public sealed class VisitingSocialPlayerUIHandle(ISocialPlayerConfig socialPlayerConfig, VisitingSocialPlayerUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What a guest may do.</summary>
    public interface ICallbacks
    {
        void OnLikeButtonClicked(ISocialPlayerConfig socialPlayerConfig);
    }

    public override string AddressableKey => "GameHub/VisitingSocialPlayerUI";

    public override bool IsBlockingLowerUI => false;

    public ISocialPlayerConfig SocialPlayerConfig { get; } = socialPlayerConfig;
    public ICallbacks Callbacks { get; } = callbacks;
}
