/*
 * Repeats a small punch of the object's scale without end, beginning after a random wait of up to
 * 0.2 seconds so that neighbouring flowers don't move in step. OnDestroyed kills the sequence,
 * which has no end of its own.
 */
namespace Quandrel.Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Sways as if there were always a little wind.</summary>
public sealed class FlowerItemTween : Component
{
    private const float MostDelay = .2f;

    public Vector3 _scale = new(0, .02f, 0);
    public float _duration = .5f;
    public int _vibrato = 1;
    public float _elasticity = .5f;

    private Sequence? _sequence;

    protected override void OnStarted() => Sway(DestroyToken).Forget();

    protected override void OnDestroyed()
    {
        // Still null if the object goes before the first wait is over.
        _sequence?.Kill();
        Transform.KillTweens();
    }

    private async Task Sway(CancellationToken ct)
    {
        await Wait.Seconds(Dice.Range(0f, MostDelay), ct);
        _sequence = Tweens.Sequence().Append(Transform.TweenPunchScale(_scale, _duration, _vibrato, _elasticity).Ease(Ease.InOutQuad)).Endless();
    }
}
