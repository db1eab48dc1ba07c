/*
 * Builds one endless sequence at the start, an optional wait and then a punch of the scale, and
 * kills it on destruction because it has no end of its own.
 */
namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Asks for attention: a punch of its size every few seconds.</summary>
public sealed class PeriodicalPunchScaleUITween : Component
{
    public float _duration = 0.5f;
    public int _vibrato = 1;
    public float _elasticity = 0.5f;
    public float _interval = 2;
    public float _strength = 0.1f;
    public bool _isContinuous;

    private Sequence? _sequence;

    protected override void OnStarted()
    {
        _sequence = Tweens.Sequence();
        // With the defaults a round takes 2 + 0.5 = 2.5 s; without the wait one punch follows the
        // other.
        if (!_isContinuous) _sequence.Wait(_interval);
        _sequence.Append(Transform.TweenPunchScale(new(_strength), _duration, _vibrato, _elasticity).Ease(Ease.InOutSine));
        _sequence.Endless();
    }

    protected override void OnDestroyed() => _sequence?.Kill();
}
