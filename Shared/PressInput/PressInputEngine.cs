/*
 * Holds the three values that a game and its press area share: whether pressing is on, whether the
 * tutorial shows, and the finger's status. Initialize must come before OpenPress, which throws
 * without a controller. The area writes the status, and the first Down while the tutorial shows
 * starts the delay that ends it and raises TutorialShown.
 */
namespace Quandrel.Shared.PressInput;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Stands in a game's scene and opens its press area.</summary>
public sealed class PressInputEngine : Component, IPressInputEngine, PressInputUIHandle.ICallbacks
{
    private const float TUTORIAL_DURATION = 1.25f;

    private readonly ReactiveProperty<bool> _isPressEnabled = new(false);
    private readonly ReactiveProperty<PressStatus> _pressStatus = new(PressInput.PressStatus.Released);
    private readonly ReactiveProperty<bool> _shouldShowTutorial = new(false);
    private IUIController? _uiController;
    private CancellationToken _cancellationToken;

    public event Action? TutorialShown;

    public ReadOnlyReactiveProperty<PressStatus> PressStatus => _pressStatus;

    public SceneObject Engine => Object;

    public void Initialize(IUIController uiController, CancellationToken ct) => (_uiController, _cancellationToken) = (uiController, ct);

    public async Task OpenPress(bool showTutorial, CancellationToken token)
    {
        if (_uiController is null) throw new InvalidOperationException("The press input was not initialised.");
        _shouldShowTutorial.Value = showTutorial;
        // Must be true before the area opens: its Idle loop ends as soon as it reads false, which
        // is also the initial value.
        _isPressEnabled.Value = true;
        _pressStatus.Subscribe(HandleStatus).RegisterTo(DestroyToken);
        await _uiController.ShowUI(new PressInputUIHandle(_isPressEnabled, _shouldShowTutorial, _pressStatus, this), token);
    }

    public void SetPressEnabled(bool isEnabled) => _isPressEnabled.Value = isEnabled;

    private void HandleStatus(PressStatus status)
    {
        if (status == PressInput.PressStatus.Down && _shouldShowTutorial.Value) CompleteTutorial().Forget();
    }

    private async Task CompleteTutorial()
    {
        // Waits on the token from Initialize, not on the one given to OpenPress. If it is
        // cancelled here, the tutorial flag stays set and no event is raised.
        await Wait.Seconds(TUTORIAL_DURATION, _cancellationToken);
        _shouldShowTutorial.Value = false;
        TutorialShown?.Invoke();
    }
}
