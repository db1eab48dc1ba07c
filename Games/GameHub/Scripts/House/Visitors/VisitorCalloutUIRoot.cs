/*
 * Shows one visitor message at a time for as long as the banner is open. Idle takes the next
 * message, fades it in, leaves it to be read and fades it out, about 2.6 seconds in all, and only
 * then listens again.
 */
namespace Quandrel.GameHub.House.Visitors;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <inheritdoc cref="VisitorCalloutUIHandle"/>
public sealed class VisitorCalloutUIRoot : UIRoot<VisitorCalloutUIHandle>
{
    private const float FadeTime = .3f, ReadingTime = 2, Drop = 100;

    public required CanvasGroup _messageContainer;
    public required Label _messageLabel;

    protected override void Init() => _messageContainer.Alpha = 0;

    /// <summary>What is said meanwhile is lost.</summary>
    protected override async Task Idle(CancellationToken ct)
    {
        while (true)
        {
            _messageLabel.Text = await UIHandle.Messages.FirstAsync(ct);
            await Fade(1, -Drop).Finished(ct);
            await Wait.Seconds(ReadingTime, ct);
            await Fade(0, Drop).Finished(ct);
        }
    }

    protected override bool HandleAndroidBackButton() => false;

    /// <summary>
    /// The move is relative, so the calls must come in pairs: -100 on the way in and +100 on the
    /// way out bring the container back to where it began.
    /// </summary>
    private Sequence Fade(float alpha, float height) => Tweens.Sequence()
        .Append(_messageContainer.TweenFade(alpha, FadeTime))
        .Join(_messageContainer.Transform.TweenLocalMoveBy(height * Vector3.UnitY, FadeTime));
}
