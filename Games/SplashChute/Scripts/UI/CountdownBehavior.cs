/*
 * Links the countdown's animation with its screen: StartCountdown sets off the animator, and
 * CountdownFinished raises the flag that the screen looks at in each frame.
 */
namespace Quandrel.SplashChute.UI;

using Quandrel.Application.Sounds;
using Quandrel.Runtime;

/// <summary>What the animation of the countdown calls at its moments.</summary>
public sealed class CountdownBehavior : Component
{
    private const string START = "StartCountdown";

    public required Animator _animator;
    public required SoundGeneratorBehaviour _generator;
    public required SoundClip _countDownWaitClip, _countDownGoClip;

    /// <summary>
    /// Nothing here sets it back, so an instance is good for one countdown.
    /// </summary>
    private bool _isCountDownFinished;

    public bool IsCountDownFinished => _isCountDownFinished;

    public void StartCountdown() => _animator.Trigger(START);

    public void PlayWaitSound() => _generator.Play(_countDownWaitClip);

    public void PlayGoSound() => _generator.Play(_countDownGoClip);

    public void CountdownFinished() => _isCountDownFinished = true;
}
