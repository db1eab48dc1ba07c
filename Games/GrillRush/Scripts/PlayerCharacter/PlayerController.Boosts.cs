/*
 * Runs one timed boost for speed and one for carrying capacity, each with its own factor, visible
 * sign and cancellation source. Boost cancels the one of the same kind and starts RunBoost, which
 * sets the values, waits for the end time and puts them back. The engine keeps its own copy of the
 * speed, so MovementSpeedUpdated must follow a change of the factor or the upgrade.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using Quandrel.Application.SaveState;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using R3;

/// <summary>Boosts that end at a certain time of the day, whether the player is there or not.</summary>
public sealed partial class PlayerController
{
    private readonly ReactiveProperty<float> _movementSpeedMultiplier = new(1), _carryingCapacityMultiplier = new(1);
    private readonly ReactiveProperty<bool> _showBackpack = new(false), _showMovementBoostEffect = new(false);
    private CancellationTokenSource? _ongoingMovementSpeedBoost, _ongoingCarryingCapacityBoost;

    private float MovementSpeed => upgradeController.MovementSpeed * _movementSpeedMultiplier.Value;

    public void MovementSpeedUpdated()
    {
        foreach (var engine in _engine) engine.SetupAttributes(MovementSpeed);
    }

    public void ActivateMovementSpeedBoost(float multiplier, DateTime boosterEndTime) => Boost(
        ref _ongoingMovementSpeedBoost, _movementSpeedMultiplier, _showMovementBoostEffect, GrillRusherConsts.MOVEMENT_SPEED_POWERUP,
        multiplier, boosterEndTime);

    public void ActivateCarryingCapacityBoost(float multiplier, DateTime boosterEndTime) => Boost(
        ref _ongoingCarryingCapacityBoost, _carryingCapacityMultiplier, _showBackpack, GrillRusherConsts.CARRYING_CAPACITY_POWERUP,
        multiplier, boosterEndTime);

    private void MovementSpeedMultiplierChanged()
    {
        MovementSpeedUpdated();
        foreach (var engine in _engine) engine.PlayUpgradeEffect();
    }

    /// <summary>A new boost takes the place of one that runs, which then ends without a trace.</summary>
    private void Boost(
        ref CancellationTokenSource? ongoing, ReactiveProperty<float> factor, ReactiveProperty<bool> isShown, string type,
        float multiplier, DateTime end)
    {
        ongoing?.Cancel();
        // Stored before RunBoost starts, so that even a boost that ends at once finds itself in
        // the field. The link to gameToken lets the end of the game stop the wait too.
        ongoing = CancellationTokenSource.CreateLinkedTokenSource(gameToken);
        RunBoost(factor, isShown, type, multiplier, end, ongoing).Forget();
    }

    private async Task RunBoost(
        ReactiveProperty<float> factor, ReactiveProperty<bool> isShown, string type, float multiplier, DateTime end, CancellationTokenSource own)
    {
        using (own)
        {
            (factor.Value, isShown.Value) = (multiplier, true);
            // The end is compared with UTC. Cancellation throws here, so the lines below are
            // skipped: a replaced boost neither resets the new one's factor nor removes its entry
            // from the save.
            await Wait.Until(() => timeController.UtcNow >= end, own.Token);
            (isShown.Value, factor.Value) = (false, 1);
            saveStateController.ModifyState(new RemoveBoostSaveStateCommand(type), SerializationTime.NextFrame);
            // An async method cannot take the field by ref, so both are compared. Clearing matters
            // because own is disposed on leaving, and a later Cancel on a disposed source would
            // throw.
            if (ReferenceEquals(_ongoingMovementSpeedBoost, own)) _ongoingMovementSpeedBoost = null;
            if (ReferenceEquals(_ongoingCarryingCapacityBoost, own)) _ongoingCarryingCapacityBoost = null;
        }
    }
}
