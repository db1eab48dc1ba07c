/*
 * Sets up two buttons from the handle and turns the first click into the handle's Result. Init
 * ties each enabled button to one shared completion. Idle waits for that completion, writes its
 * value to the handle and ends.
 */
namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Two keys. What waits at home is told on the one that leaves, which also shows whether it leads there.</summary>
public sealed class PostGameUIRoot : UIRoot<PostGameUIHandle>
{
    private const float Pale = 0.5f;

    public required Label _nextLevelLabel;
    public required Button _goHomeButton, _playAgainButton;
    public required CanvasGroup _goHomeCanvasGroup, _playAgainCanvasGroup;
    public required SceneObject _chestNotification, _unlockNotification, _levelUpNotification;
    public required Image _homeImage;
    public required Label _goHomeButtonText, _playAgainButtonText;

    /// <summary>
    /// Settled only once: through the Try calls, a second click or a late cancellation does nothing
    /// instead of throwing.
    /// </summary>
    private readonly TaskCompletionSource<PostGameUIResult> _popupCompletion = new();

    public void ShowChestNotification(bool isShown) => _chestNotification.SetActive(isShown);

    public void ShowUnlockNotification(bool isShown) => _unlockNotification.SetActive(isShown);

    protected override void Init()
    {
        _nextLevelLabel.Text = "Level " + UIHandle.NextLevelNumber.ToInvariantString();
        ShowChestNotification(UIHandle.ShouldShowChestNotification);
        ShowUnlockNotification(UIHandle.ShouldShowUnlockNotification);
        if (UIHandle.IsGoHomeEnabled) _levelUpNotification.SetActive(UIHandle.HasPendingLevel);
        if (UIHandle.IsWantedAtHome) (_homeImage.Sprite, _goHomeButtonText.Text) = ("HomeIsland", "Home");
        float home = Prepare(_goHomeButton, _goHomeCanvasGroup, UIHandle.IsGoHomeEnabled, PostGameUIResult.GoHome);
        // Image and text get white at the returned strength, whereas the other button's text below
        // keeps its own colour and is only faded.
        _homeImage.Colour = _goHomeButtonText.Colour = Rgba.White.Fade(home);
        if (!UIHandle.IsPlayAgainEnabled) _playAgainButtonText.Text = UIHandle.IsWantedAtHome ? "Home first!" : "A short break first!";
        float again = Prepare(_playAgainButton, _playAgainCanvasGroup, UIHandle.IsPlayAgainEnabled, PostGameUIResult.PlayAgain);
        _playAgainButtonText.Colour = _playAgainButtonText.Colour.Fade(again);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        // Cancellation makes the await below throw, so Result is then not written. The
        // registration goes when Idle ends.
        using var cancellation = ct.Register(() => _popupCompletion.TrySetCanceled(ct));
        UIHandle.Result.Value = await _popupCompletion.Task;
    }

    protected override bool HandleAndroidBackButton() => true;

    /// <returns>How firmly the key is written on.</returns>
    private float Prepare(Button button, CanvasGroup group, bool isEnabled, PostGameUIResult result)
    {
        if (isEnabled)
        {
            // Only an enabled button gets a handler, so a disabled one has no way to settle the
            // completion.
            button.Clicked += () => _popupCompletion.TrySetResult(result);
            return 1;
        }

        // A disabled key stays visible: the group is opaque, and the caller fades its writing with
        // the returned value.
        group.Alpha = 1;
        button.Interactable = false;
        return Pale;
    }
}
