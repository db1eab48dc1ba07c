/*
 * Removes a boost's end time from the current restaurant; removing one that is not there changes
 * nothing.
 */
namespace Quandrel.GrillRush.SaveState;

/// <summary>A boost has run out.</summary>
public sealed class RemoveBoostSaveStateCommand(string boosterType) : CurrentLevelSaveStateCommand
{
    protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => (level.BoosterEndTimes ??= []).Remove(boosterType);
}
