/*
 * Joins the measured swipes to the handle's callbacks, and lets the handle's properties switch the
 * area and the tutorial hand until the root is destroyed.
 */
namespace Quandrel.Shared.Swipe;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The area that swipes are made on, with a hand that shows how.</summary>
public sealed class SwipeUIRoot : UIRoot<SwipeUIHandle>
{
    public required SceneObject _swipeTutorialSceneObject;
    public required SwipeBehaviour _swipeBehaviour;

    protected override void Init()
    {
        _swipeBehaviour.OnHorizontalValueChanged += UIHandle.Callbacks.OnHorizontalValueChanged;
        // The current value arrives on subscribing, so the area takes its state at once. Switching
        // it off in mid-swipe also reports a last 0.
        UIHandle.EnableSwipe.Subscribe(_swipeBehaviour.Object.SetActive).RegisterTo(DestroyToken);
        UIHandle.ShouldShowSwipeTutorial.WhenLatest(UIHandle.EnableSwipe).Subscribe(_swipeTutorialSceneObject.SetActive).RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    protected override void OnDestroyed()
    {
        // The handle may still be null if Init never ran.
        if (UIHandle is not null) _swipeBehaviour.OnHorizontalValueChanged -= UIHandle.Callbacks.OnHorizontalValueChanged;
    }
}
