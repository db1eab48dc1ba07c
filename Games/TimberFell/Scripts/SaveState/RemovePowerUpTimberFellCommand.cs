/*
 * Removes the saved power-ups whose id, compared as text, matches; without a list nothing happens.
 */
namespace Quandrel.TimberFell.SaveState;

using Quandrel.Utils;

/// <summary>A power-up was picked up.</summary>
public sealed class RemovePowerUpTimberFellCommand(ShortGuid id) : TimberFellSaveStateCommand
{
    protected override void Execute(TimberFellSaveState saveState) => saveState.SpawnedPowerUps?.RemoveAll(powerUp => powerUp.Guid == id.ToString());
}
