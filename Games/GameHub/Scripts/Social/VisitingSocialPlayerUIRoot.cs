/*
 * Shows the friend's name over his house and a button to like it. A like starts the message,
 * shrinks the button and calls the handle's callback, without waiting for either animation.
 */
namespace Quandrel.GameHub.Social;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="VisitingSocialPlayerUIHandle"/>
public sealed class VisitingSocialPlayerUIRoot : UIRoot<VisitingSocialPlayerUIHandle>
{
    private const float FadeTime = .3f, ReadingTime = 3, Drop = 100;

    public required Label _playerName, _messageLabel;
    public required Button _likebutton;
    public required CanvasGroup _messageContainer;

    protected override void Init()
    {
        var friend = UIHandle.SocialPlayerConfig;
        _playerName.Text = friend.DisplayName;
        _messageContainer.Alpha = 0;
        _likebutton.Clicked += () =>
        {
            // Runs on DestroyToken, as nobody awaits it: the message ends with the screen.
            ShowMessage($"You liked <color=#FFBB00>{friend.DisplayName}'s</color> house!", DestroyToken).Forget();
            _likebutton.Transform.TweenScale(0, FadeTime);
            UIHandle.Callbacks.OnLikeButtonClicked(friend);
        };
    }

    /// <summary>
    /// The screen has no way out of its own; it stays until ct is cancelled.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private async Task ShowMessage(string message, CancellationToken ct)
    {
        _messageLabel.Text = message;
        await Fade(1, -Drop).Finished(ct);
        await Wait.Seconds(ReadingTime, ct);
        // Moves by +100 after the first -100, so the container ends where it began and is hidden
        // again.
        await Fade(0, Drop).Finished(ct);
    }

    private Sequence Fade(float alpha, float height) => Tweens.Sequence()
        .Append(_messageContainer.TweenFade(alpha, FadeTime))
        .Join(_messageContainer.Transform.TweenLocalMoveBy(height * Vector3.UnitY, FadeTime));
}
