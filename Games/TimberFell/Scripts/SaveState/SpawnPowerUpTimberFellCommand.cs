/*
 * Appends a power-up to the record, creating the list on first use.
 */
namespace Quandrel.TimberFell.SaveState;

using System.Numerics;
using Quandrel.TimberFell.PowerUp;
using Quandrel.Utils;

/// <summary>A golden tree has left a power-up.</summary>
public sealed class SpawnPowerUpTimberFellCommand(ShortGuid id, Vector3 position, PowerUpType type) : TimberFellSaveStateCommand
{
    /// <summary>
    /// The id is stored as text and the position as three numbers, which TimberFellPowerUpSaveState
    /// joins again for readers.
    /// </summary>
    protected override void Execute(TimberFellSaveState saveState) =>
        (saveState.SpawnedPowerUps ??= []).Add(new() { Guid = id.ToString(), X = position.X, Y = position.Y, Z = position.Z, TypeIndex = (int)type });
}
