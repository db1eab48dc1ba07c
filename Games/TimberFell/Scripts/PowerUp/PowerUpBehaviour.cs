/*
 * Takes a power-up through its life with two tween sequences: OnCreated starts the rise and the
 * bounce, PlayCollectionAndDestroy the farewell. A touch in between is only reported to the
 * detector of whoever walked in; the farewell and the destruction wait for their own call.
 */
namespace Quandrel.TimberFell.PowerUp;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Shoots out of the ground, bounces to rest, and whirls away when somebody walks into it.</summary>
public sealed class PowerUpBehaviour : Component, IPowerUp, ITriggerEnter
{
    private const float Top = 1.8f, Rest = 0.5f, Farewell = 2.3f, Whirl = 920;

    public required PowerUpType _type;
    public required Collider _collider;
    public required SceneObject _pickUpEffect;

    private Option<Tween> _appearSequence, _disappearSequence;
    private bool _isReadyToCollect;

    public ShortGuid Guid { get; private set; }

    public PowerUpType Type => _type;

    public void SetGuid(ShortGuid guid) => Guid = guid;

    public void PlayCollectionAndDestroy()
    {
        _pickUpEffect.SetActive(true);
        _collider.Enabled = false;
        // Both sequences move Y, so the first must stop or it would pull against the farewell.
        foreach (var appearing in _appearSequence) appearing.Kill();
        // The rise lasts 1.5, the whirl fills the first 1, and the shrinking runs from 0.5 to 1.5,
        // ending with the rise just before the object is destroyed.
        _disappearSequence = ((Tween)Tweens.Sequence()
            .Append(Transform.TweenMoveY(Farewell, 1.5f).Ease(Ease.OutBack))
            .Insert(0, Transform.TweenAngles(new(0, Whirl, 0), 1).Ease(Ease.InQuad))
            .Insert(0.5, Transform.TweenScale(0, 1).Ease(Ease.OutQuad)).OnComplete(Object.Destroy)).ToOption();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (_isReadyToCollect && other.Get<PowerUpTriggerDetector>() is { } detector) detector.Detect(this);
    }

    /// <summary>
    /// Collecting opens only at the top of the rise, after 0.5, and stays open during the fall.
    /// </summary>
    protected override void OnCreated() => _appearSequence = ((Tween)Tweens.Sequence()
        .Append(Transform.TweenMoveY(Top, 0.5f).Ease(Ease.OutQuad)).Call(() => _isReadyToCollect = true)
        .Append(Transform.TweenMoveY(Rest, 2).Ease(Ease.OutBounce))).ToOption();

    protected override void OnDestroyed()
    {
        foreach (var appearing in _appearSequence) appearing.Kill();
        foreach (var disappearing in _disappearSequence) disappearing.Kill();
    }
}
