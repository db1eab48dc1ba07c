/*
 * Adds one to the attempt count, which a win resets to 0.
 */
namespace Quandrel.PileDelve.SaveState;

/// <summary>A level has begun.</summary>
public sealed class IncreaseAttemptCount : PileDelveSaveStateCommand
{
    protected override void Execute(PileDelveSaveState saveState) => saveState.AttemptCount++;
}
