/*
 * Sticks the notice to the player's transform and switches its text with the capacity flag, adding
 * a short punch when the flag turns on. It has no end of its own and waits until its token is
 * cancelled.
 */
namespace Quandrel.GrillRush.UI;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <inheritdoc cref="PlayerMaxCapacityUIHandle"/>
public sealed class PlayerMaxCapacityUIRoot : UIRoot<PlayerMaxCapacityUIHandle>
{
    public required SceneObject _maxCarryingCapacityText;
    public required RectTransform _rectTransform;
    public Vector3 _offset = Vector3.UnitY;

    private Tween? _tween;

    protected override void Init()
    {
        _rectTransform.Object.Add(new StickTo { Target = UIHandle.PlayerTransform, Offset = _offset });
        UIHandle.IsAtMaxCapacity.Subscribe(isAtMaximum =>
        {
            // A flag that flips within the quarter second would otherwise leave the text at a
            // half-punched scale.
            _tween?.Kill();
            _rectTransform.LocalScale = Vector3.One;
            _maxCarryingCapacityText.SetActive(isAtMaximum);
            if (isAtMaximum) _tween = _rectTransform.TweenPunchScale(Vector3.One, .25f, 1, 1);
        }).RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
