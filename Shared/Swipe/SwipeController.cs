namespace Quandrel.Shared.Swipe;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Publishes the swipes and takes the tutorial away once the player has swiped.</summary>
public sealed class SwipeController(IUIController uiController, CancellationToken cancellationToken) : ISwipeController, SwipeUIHandle.ICallbacks
{
    private const float TUTORIAL_THRESHOLD = 0.001f;
    private const float TUTORIAL_DURATION = 1.25f;

    private readonly ReactiveProperty<bool> _isSwipeEnabled = new(false);
    private readonly ReactiveProperty<bool> _shouldShowTutorial = new(false);

    /// <summary>Without a comparer: a swipe at an even speed is one equal step after the other, and each of them counts.</summary>
    private readonly ReactiveProperty<float> _horizontalChange = new(0, null!);

    public event Action? TutorialShown;

    public ReadOnlyReactiveProperty<float> HorizontalChange => _horizontalChange;

    public Task OpenControl(bool shouldShowTutorial, CancellationToken ct)
    {
        _shouldShowTutorial.Value = shouldShowTutorial;
        return uiController.ShowUI(new SwipeUIHandle(_isSwipeEnabled, this, _shouldShowTutorial), ct);
    }

    public void SetSwipeEnabled(bool isEnabled) => _isSwipeEnabled.Value = isEnabled;

    void SwipeUIHandle.ICallbacks.OnHorizontalValueChanged(float change)
    {
        _horizontalChange.Value = change;
        if (MathF.Abs(change) > TUTORIAL_THRESHOLD && _shouldShowTutorial.Value) CompleteTutorial().Forget();
    }

    private async Task CompleteTutorial()
    {
        await Wait.Seconds(TUTORIAL_DURATION, cancellationToken);
        _shouldShowTutorial.Value = false;
        TutorialShown?.Invoke();
    }
}
