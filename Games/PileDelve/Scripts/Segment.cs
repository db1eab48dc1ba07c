namespace Quandrel.PileDelve;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// One wedge of a ring. It turns about the ring's centre and lies towards its own back, so that the first one is nearest to the viewer.
/// </summary>
public sealed class Segment : Component
{
    private const float Throw = 15, Rise = 4, Aside = 14, Drop = 8, Flight = 1, Swell = 0.3f, End = 0.2f;

    public required Curve _tweenCurve, _rotationCurve, _moveCurve;
    public required Collider _collider;

    /// <summary>Gives way under the ball; the others kill it.</summary>
    public bool Breakable { get; init; } = true;

    public bool Goal { get; init; }

    /// <summary>Keeps the look of its template, whatever the colour of the level.</summary>
    public bool DoNotRecolor { get; init; }

    /// <summary>The ring that has collected it.</summary>
    public Ring Ring { get; set; } = null!;

    public MeshRenderer? Rend { get; init; }

    /// <summary>Flies off, away from the tower; what would hit the viewer is thrown aside.</summary>
    public void Die()
    {
        _collider.Enabled = false;
        if (Rend != null) Rend.CastsShadow = false;
        var target = Transform.Position - Transform.Forward * Throw + Vector3.UnitY * Rise;
        if (target.Z < 0)
        {
            Tweens.Sequence().Append(Transform.TweenScale(Swell, 0.1f).Ease(Ease.Linear)).Append(Transform.TweenScale(1, 0.2f).Ease(Ease.Linear));
            target = new(target.X + (target.X > 0 ? Aside : -Aside), target.Y - Drop, 0);
        }
        else
        {
            Transform.TweenScale(0, Flight).Ease(_tweenCurve);
        }

        var spin = new Vector3(Dice.Range(60, 120), Dice.Range(10, -10), Dice.Range(160, -160));
        Tweens.Sequence()
            .Append(Transform.TweenJump(target, 1, Flight).Ease(_moveCurve))
            .Join(Transform.TweenLocalRotate(spin, Flight).Ease(_rotationCurve))
            .Append(Transform.TweenScale(0, End))
            .OnComplete(() => Object.SetActive(false));
    }
}
