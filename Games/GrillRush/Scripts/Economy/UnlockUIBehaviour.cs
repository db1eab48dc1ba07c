namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;

/// <summary>A spot on the floor at which the player pays by standing still, with what is left to be paid.</summary>
public sealed class UnlockUIBehaviour : Component, ITriggerEnter, ITriggerStay, ITriggerExit
{
    private const float Swollen = 1.1f, SwellSeconds = 0.25f;

    /// <summary>Whoever lets go of the stick only to turn has not come to pay.</summary>
    private const float SecondsToTurn = 0.25f;

    /// <summary>Nor has whoever was stopped here on his way to something else.</summary>
    private const float SecondsToWalkOn = 1.5f;

    public required Image _fillSprite;
    public required Label _costText;
    public required RectTransform _canvasRectTransform;

    private Tween? _scaleTween;
    private bool _isLockedForUnlocking, _hasWalked;
    private float _secondsStill;

    /// <summary>Once a visit, as soon as the player stands still. Whoever has it appear under his feet has not come to pay.</summary>
    public event Action? OnCharacterTriggerEnter;

    /// <summary>The player stands on it, or walks over it.</summary>
    public bool IsEntered { get; private set; }

    public void UpdateFillAndText(int paidCost, int totalCost)
    {
        if (totalCost == 0) return;
        _costText.Text = CompactNumberHelper.ToCompactNumber(totalCost - paidCost);
        _fillSprite.FillAmount = Math.Clamp(paidCost / (float)totalCost, 0, 1);
    }

    public void SetIsShown(bool isUpgradeUnlocked) => Object.SetActive(isUpgradeUnlocked);

    public void OnTriggerEnter(Collider other)
    {
        if (!other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out var player)) return;
        IsEntered = true;
        _hasWalked |= player.IsMoving;      // he may have let go of the stick before the next step
        Resize(Swollen);
    }

    public void OnTriggerStay(Collider other)
    {
        if (_isLockedForUnlocking || !other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out var player)) return;
        _hasWalked |= player.IsMoving;
        _secondsStill = player.IsHeldUp ? -SecondsToWalkOn : player.IsMoving ? 0 : _secondsStill + Clock.Delta;
        if (!_hasWalked || _secondsStill < SecondsToTurn) return;
        _isLockedForUnlocking = true;
        OnCharacterTriggerEnter?.Invoke();
    }

    public void OnTriggerExit(Collider other)
    {
        if (!other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) return;
        Resize(1);
        IsEntered = _isLockedForUnlocking = false;
    }

    /// <summary>Taken away under the player's feet: the next visit begins anew.</summary>
    protected override void OnDisabled()
    {
        _scaleTween?.Kill();
        _canvasRectTransform.LocalScale = Vector3.One;
        IsEntered = _isLockedForUnlocking = _hasWalked = false;
    }

    private void Resize(float scale)
    {
        _scaleTween?.Complete();
        _scaleTween = _canvasRectTransform.TweenScale(scale, SwellSeconds).Ease(Ease.OutBack);
    }
}
