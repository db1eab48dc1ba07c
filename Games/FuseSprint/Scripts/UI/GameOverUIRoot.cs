/*
 * Plays the fail sound, waits until the experience has been shown, and only then brings in the
 * retry button, whose click ends Idle.
 */
namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Shows what was learned, then offers another try.</summary>
public sealed class GameOverUIRoot : UIRoot<GameOverUIHandle>
{
    private const float FadeSeconds = 0.25f;

    public required Button _retryButton;
    public required CanvasGroup _buttonCanvasGroup;
    public required SoundClip _failClip;

    protected override void Init()
    {
        // Hidden and locked from the start, so an early tap cannot cut the experience short.
        _buttonCanvasGroup.Alpha = 0;
        _retryButton.Interactable = false;
    }

    protected override Task Show(CancellationToken ct)
    {
        SoundsController.Play(_failClip, 1, 1, ISoundsController.Source.FX1);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        await UIHandle.ShowExperience(ct);
        // Not awaited, so the button already takes clicks while it fades in.
        _buttonCanvasGroup.TweenFade(1, FadeSeconds);
        _retryButton.Interactable = true;
        await Button.NextClick(ct, _retryButton);
    }

    protected override bool HandleAndroidBackButton() => true;
}
