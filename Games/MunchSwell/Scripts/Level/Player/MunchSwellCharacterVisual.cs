namespace Quandrel.MunchSwell.Level.Player;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One skin's model. It goes along with the body, but is no part of it.</summary>
public sealed class MunchSwellCharacterVisual : Component
{
    private const float GrowSeconds = 0.2f;

    /// <summary>Each takes one part of the movement: size, heading, place.</summary>
    public required Transform _scaledTransform, _rotatedTransform, _movedTransform;

    /// <summary>The model's size by the body's.</summary>
    public float _scaleMultiplier = 1;

    public required Animator _animator;

    /// <summary>Chews, where the legs have an animator of their own.</summary>
    public Animator? _eaterAnimator;

    /// <summary>Where food goes, and where throws come from.</summary>
    public required Transform EatPoint;

    public required Transform HatParent;

    public void SetSize(float size, float sizeFactor)
    {
        Transform.LocalScale = new(sizeFactor);
        _scaledTransform.KillTweens();
        _scaledTransform.TweenScale(new Vector3(_scaleMultiplier / sizeFactor * size), GrowSeconds).Ease(Ease.OutBack);
    }

    public void PlaceAt(Vector3 position) => _movedTransform.Position = position;

    public void LookAlong(Vector3 way)
    {
        if (way.LengthSquared() > 1e-8f) _rotatedTransform.Forward = way;
    }

    public void FaceAhead() => _rotatedTransform.Rotation = Quaternion.Identity;

    public void SetMoving(bool isMoving) => _animator.Set("moving", isMoving);

    public void Eat() => (_eaterAnimator != null ? _eaterAnimator : _animator).Trigger("Eat");

    public void Die() => _animator.Trigger("Die");
}
