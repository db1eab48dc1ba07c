/*
 * Carries what the swipe area needs from whoever opens it: two live switches that it only reads,
 * and the callback that each measured change goes back through.
 */
namespace Quandrel.Shared.Swipe;

using Quandrel.Application.UI;
using R3;

/// <summary>Opens the area that swipes are made on.</summary>
public sealed class SwipeUIHandle(
    ReadOnlyReactiveProperty<bool> enableSwipe, SwipeUIHandle.ICallbacks callbacks, ReadOnlyReactiveProperty<bool> shouldShowSwipeTutorial) : UIHandle
{
    public readonly ReadOnlyReactiveProperty<bool> EnableSwipe = enableSwipe;
    public readonly ICallbacks Callbacks = callbacks;
    public readonly ReadOnlyReactiveProperty<bool> ShouldShowSwipeTutorial = shouldShowSwipeTutorial;

    public override string AddressableKey => "Application/SwipeUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>What the finger does.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// A signed share of the view's width; 0 comes when a drag begins, ends or comes to rest.
        /// </summary>
        void OnHorizontalValueChanged(float change);
    }
}
