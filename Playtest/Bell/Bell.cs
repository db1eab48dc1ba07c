/*
 * Completes a swing still under way before starting the next, so quick rings do not set out from a
 * tilt halfway through.
 */
namespace Quandrel.Playtest;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Swings and sounds when it is rung.</summary>
public sealed class Bell : Component
{
    private const float Swing = 20, Seconds = .9f;

    public required Transform _swinging;
    public required SoundSource _source;

    public void Ring()
    {
        _source.Play(SoundBook.OrderBell);
        _swinging.KillTweens(complete: true);
        _swinging.TweenPunchRotation(new(0, 0, Swing), Seconds, 4, 1);
    }
}
