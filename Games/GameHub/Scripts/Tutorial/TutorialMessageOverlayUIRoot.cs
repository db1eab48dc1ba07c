/*
 * Shows one line of the tutorial until the handle's CanBeClosed turns true, which GuideTo brings
 * about when its step ends. The line comes down into place while it fades in and rises while it
 * fades out.
 */
namespace Quandrel.GameHub.Tutorial;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <inheritdoc cref="TutorialMessageOverlayUIHandle"/>
public sealed class TutorialMessageOverlayUIRoot : UIRoot<TutorialMessageOverlayUIHandle>
{
    private const float FadeTime = .5f, Rise = 100;

    public required Label _messageLabel;
    public required CanvasGroup _messageFadeGroup;

    protected override void Init() => _messageLabel.Text = UIHandle.Message;

    protected override Task Show(CancellationToken ct)
    {
        _messageFadeGroup.Alpha = 0;
        // Lifted by 100 first, so that the move of -100 in Fade ends at the place where the group
        // stood before.
        _messageFadeGroup.Transform.LocalPosition += Rise * Vector3.UnitY;
        return Wait.All(base.Show(ct), Fade(1, -Rise).Finished(ct));
    }

    /// <summary>
    /// Ends at once if the flag is already true when the wait begins.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => UIHandle.CanBeClosed.FirstAsync(static canBeClosed => canBeClosed, ct);

    protected override Task Hide(CancellationToken ct) => Wait.All(base.Hide(ct), Fade(0, Rise).Finished(ct));

    /// <summary>Whoever is being taught does not lose the thread by a key.</summary>
    protected override bool HandleAndroidBackButton() => false;

    private Sequence Fade(float alpha, float height) => Tweens.Sequence()
        .Append(_messageFadeGroup.TweenFade(alpha, FadeTime))
        .Join(_messageFadeGroup.Transform.TweenLocalMoveBy(height * Vector3.UnitY, FadeTime));
}
