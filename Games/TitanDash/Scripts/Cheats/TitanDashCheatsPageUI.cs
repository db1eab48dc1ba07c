/*
 * Fills four text fields from the saved record and wires two buttons, one writing the fields back
 * and one deleting the record. Both go through the local Change, which sends a command to the save
 * state and then has the game load the level that the record now names.
 */
namespace Quandrel.TitanDash.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.TitanDash.SaveState;

/// <summary>Shows the game's record, changes it, and loads the level anew.</summary>
public sealed class TitanDashCheatsPageUI : CheatsPageUI
{
    public required TextField _levelText, _coinsText, _kickLevelText, _wallDistanceLevelText;
    public required Button _applyValuesButton, _resetProgressButton;

    public void Setup(GameId gameId, ISaveStateController saveStateController, ITitanDashController titanDashController)
    {
        // With no record the loop body does not run and the fields keep their text.
        foreach (var record in saveStateController.GetTitanDashGameSaveState(gameId))
        {
            _levelText.Text = record.Level.ToInvariantString();
            _coinsText.Text = record.Coins.ToInvariantString();
            _kickLevelText.Text = record.KickLevel.ToInvariantString();
            _wallDistanceLevelText.Text = record.WallDistanceLevel.ToInvariantString();
        }

        // Fields are read at the click, not at Setup, so the command carries what was typed last.
        // Text such as 12a, or a number too large for an int, is written as 0. Each Setup adds
        // handlers, so call it once for a page.
        _applyValuesButton.Clicked += () =>
            Change(new ApplyValuesCommand(gameId, Read(_coinsText), Read(_kickLevelText), Read(_wallDistanceLevelText), Read(_levelText)));
        _resetProgressButton.Clicked += () => Change(new ResetProgressCommand(gameId));

        void Change(ApplicationSaveStateCommand command)
        {
            saveStateController.ModifyState(command, SerializationTime.NextFrame);
            titanDashController.ActivateMenuAndLoadCurrentLevel();
        }
    }

    /// <summary>What is no number counts as 0.</summary>
    private static int Read(TextField field) => int.TryParse(field.Text, out int value) ? value : 0;

    private sealed class ApplyValuesCommand(GameId gameId, int coins, int kickLevel, int wallDistanceLevel, int level)
        : TitanDashSaveStateCommand(gameId)
    {
        protected override void Execute(TitanDashSaveState saveState) =>
            (saveState.Coins, saveState.KickLevel, saveState.WallDistanceLevel, saveState.Level) = (coins, kickLevel, wallDistanceLevel, level);
    }

    /// <summary>
    /// Works on the whole application state, because it takes out the game's entry instead of
    /// changing values inside it.
    /// </summary>
    private sealed class ResetProgressCommand(GameId gameId) : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState)
        {
            // Without an id there is no key to remove, so the state stays as it is; the level is
            // loaded again all the same.
            if (gameId.Value.HasValue) saveState.GameSaveStates?.Remove(gameId.ToString());
            else Log.Error("Tried to reset progress of Titan Dash but the game id was not found");
        }
    }
}
