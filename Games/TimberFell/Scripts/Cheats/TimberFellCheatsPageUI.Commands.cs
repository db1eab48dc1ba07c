/*
 * Holds the changes to the save that the cheat page's buttons ask for. Each command only edits the
 * state it is handed; storing it and restarting the level are up to whoever runs the command. Most
 * work on this game's record, while the full reset works on the whole application's save.
 */
namespace Quandrel.TimberFell.Cheats;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.TimberFell.SaveState;

public sealed partial class TimberFellCheatsPageUI
{
    /// <summary>All trees stand again.</summary>
    public sealed class ResetLevelCommand : TimberFellSaveStateCommand
    {
        /// <summary>
        /// Coins, upgrades and the level count stay; only the progress within the current level
        /// goes.
        /// </summary>
        protected override void Execute(TimberFellSaveState saveState)
        {
            (saveState.Trees, saveState.CollectedLogsTreeTypeIndexes) = (null, null);
            saveState.CurrentLevelSoldLogs = 0;
        }
    }

    /// <summary>Takes over what was typed.</summary>
    public sealed class ApplyValuesCommand(int coins, int strength, int capacity, int level) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            (saveState.CoinsAmount, saveState.CompletedLevelCount) = (coins, level);
            (saveState.StrengthLevelIndex, saveState.CapacityLevelIndex) = (strength, capacity);
        }
    }

    /// <summary>As if the game had never been played.</summary>
    public sealed class ResetProgressCommand : ApplicationSaveStateCommand
    {
        /// <summary>
        /// Takes out the game's whole entry, which is why it needs the application's save; other
        /// games keep theirs. Without any game states nothing happens.
        /// </summary>
        protected override void Execute(ApplicationSaveState saveState) =>
            saveState.GameSaveStates?.Remove(new GameId(TimberFellConstants.GAME_ID).ToString());
    }

    /// <summary>Begins or lengthens the speed boost.</summary>
    public sealed class SpeedBoostCommand(TimeSpan duration, ITimeController timeController) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            var now = timeController.UtcNow;
            // Time is added to whichever is later, the running end or now. With 10 seconds left,
            // 30 more make 40; a boost that has run out gets 30 from now, not from its old end.
            saveState.SpeedUpEndDate = (saveState.SpeedUpEndDate > now ? saveState.SpeedUpEndDate : now) + duration;
        }
    }
}
