/*
 * Shows the remaining price of a section and plays the payment animations on its deposit spot.
 * Setup must run first, since it sets the cost and the displayed remainder that later updates are
 * compared with. AnimateSpend sends off particles at once but lowers the number only after the
 * flight time, so Paid, Missing and PaidShare follow what is displayed, not what has been spent.
 * The state methods combine two animator flags with a raised or lowered text, and
 * ScaleToZeroAndDestroy ends the object.
 */
namespace Quandrel.Home;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.Utils;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using R3;

/// <summary>
/// Where a section is paid for: tells what is missing, and takes in the coins. Made for eight by eight cells, it fits itself to others.
/// </summary>
public sealed class GridSectionDepositPoint : Component
{
    /// <summary>
    /// One eighth, so eight cells give a scale of 1; a section of 12 by 4 gets 1.5 and 0.5.
    /// </summary>
    private const float GRID_UNIT_SIZE = 0.125f;
    private const string ANIM_BOOL_READY = "Ready", ANIM_BOOL_INSUFFICIENT = "Insufficient";
    private const float TextMoveSeconds = 0.3f, CoinFlightSeconds = 0.3f, LeaveSeconds = 0.7f, RaisedText = 1;

    /// <summary>Where coins end.</summary>
    public required Transform _depositPoint;
    public required Transform _segmentIndicator;
    public required Transform _textOffset;
    public required Animator _animator;
    public required GroundText _resourceText;
    public required BoxCollider[] _colliders;
    public required PlayerColliderTriggerBehaviour _depositingPlayerColliderTrigger;
    public required Transform _scaleContainer;

    private Particles? _sharedResourceParticles;
    private Transform? _sharedResourceParticlesAttractor;
    private int _cost, _lastDisplayedRemainingCost;

    /// <summary>How much of the price has been seen to arrive, 0..1.</summary>
    public float PaidShare => _cost > 0 ? 1 - (float)_lastDisplayedRemainingCost / _cost : 0;

    /// <summary>How many coins have been seen to arrive, and how many are missing.</summary>
    public int Paid => _cost - _lastDisplayedRemainingCost;

    public int Missing => _lastDisplayedRemainingCost;

    public ReadOnlyReactiveProperty<bool> IsPlayerInTrigger => _depositingPlayerColliderTrigger.IsPLayerInTrigger;

    public void Setup(IGridSectionConfig config, int spentAmount, Particles? sharedResourceParticles, Transform? sharedResourceParticlesAttractor)
    {
        (_sharedResourceParticles, _sharedResourceParticlesAttractor) = (sharedResourceParticles, sharedResourceParticlesAttractor);
        foreach (var box in config.GridPositions.ToBoundingGridBox())
        {
            var scale = new Vector3(box.Size.X * GRID_UNIT_SIZE, 1, box.Size.Z * GRID_UNIT_SIZE);
            _segmentIndicator.LocalScale = scale;
            // Multiplies the present size in place, so a second Setup on the same object would
            // scale the colliders again.
            foreach (var collider in _colliders) collider.Size *= scale;
        }

        _cost = config.UnlockWithSoftCurrencyCost;
        // With a cost of 100 and 30 spent, 70 is shown and PaidShare starts at 0.3. The call below
        // passes the guard in UpdateText because equal values are let through.
        _lastDisplayedRemainingCost = config.UnlockWithSoftCurrencyCost - spentAmount;
        UpdateText(_lastDisplayedRemainingCost);
    }

    public void AnimateSpend(int particleCount, int remainingCostAfterSpend)
    {
        // The particles are shared, so their attractor is brought to this point before each burst.
        // It may have been destroyed in the meantime, which the pattern checks.
        if (_sharedResourceParticlesAttractor is { Object.IsDestroyed: false } attractor) attractor.Position = _depositPoint.Position;
        if (_sharedResourceParticles != null) _sharedResourceParticles.Emit(particleCount);
        // Not awaited; the token ends the wait when this object is destroyed, so the text is not
        // touched afterwards.
        UpdateTextAfterFlight(remainingCostAfterSpend, DestroyToken).Forget();
    }

    public void AnimateToReadyToSpendState() => SetState(isReady: true, isInsufficient: false);

    /// <summary>
    /// Only raises the text and leaves the animator flags as they are.
    /// </summary>
    public void AnimateToSpendingState() => OffsetText();

    public void AnimateToInsufficientState()
    {
        SetState(isReady: false, isInsufficient: true);
        ResetOffsetText();
    }

    public void AnimateToDefaultState()
    {
        SetState(isReady: false, isInsufficient: false);
        ResetOffsetText();
    }

    public void OffsetText() => MoveText(RaisedText);

    public void ResetOffsetText() => MoveText(0);

    public void ScaleToZeroAndDestroy() => _scaleContainer.TweenScale(0, LeaveSeconds).OnComplete(() =>
    {
        // The text may still be moving when the shrinking ends, so its tween is stopped before its
        // target goes.
        _textOffset.KillTweens();
        Object.Destroy();
    });

    private void SetState(bool isReady, bool isInsufficient)
    {
        _animator.Set(ANIM_BOOL_READY, isReady);
        _animator.Set(ANIM_BOOL_INSUFFICIENT, isInsufficient);
    }

    private void MoveText(float z)
    {
        // Stops the earlier move, or two tweens would pull the text towards different places.
        _textOffset.KillTweens();
        _textOffset.TweenLocalMoveZ(z, TextMoveSeconds);
    }

    private async Task UpdateTextAfterFlight(int remainingCost, CancellationToken ct)
    {
        await Wait.Seconds(CoinFlightSeconds, ct);
        UpdateText(remainingCost);
    }

    /// <summary>A price only falls, in whatever order the coins arrive.</summary>
    private void UpdateText(int remainingCost)
    {
        // If updates to 60 and 40 arrive in reverse, 40 is shown and the late 60 is dropped.
        if (remainingCost > _lastDisplayedRemainingCost) return;
        _resourceText.Text = remainingCost.ToInvariantString();
        _lastDisplayedRemainingCost = remainingCost;
    }
}
