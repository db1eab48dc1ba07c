/*
 * Shows four numbers from the game's record in text fields and ties each button to a change. Setup
 * fills the fields and adds the handlers. Most buttons go through the local Change, which modifies
 * the save, asks for a restart and fills the fields again. The two token buttons go through the
 * boost token controller instead, so they neither restart the level nor refresh the fields.
 */
namespace Quandrel.TimberFell.Cheats;

using System.Globalization;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;

/// <summary>Shows the game's record and changes it; the level begins anew after each change.</summary>
public sealed partial class TimberFellCheatsPageUI : CheatsPageUI
{
    private const string SPEED_BOOST_SOURCE = "tf_cheats_speed_boost";

    private static readonly TimeSpan SpeedBoost = TimeSpan.FromSeconds(30);

    public required Button _skipLevelButton;
    public required TextField _currentLevelIndex, _coinsAmount, _strengthLevelIndex, _capacityLevelIndex;
    public required Button _applyValuesButton, _resetLevelButton, _resetProgressButton, _speedBoostButton, _boostTokenTutorialButton;

    /// <summary>
    /// Meant for one call per page: handlers are added and never removed, so a second call would
    /// make each click act twice.
    /// </summary>
    public void Setup(
        ISaveStateController saveStateController, ITimberFellController timberFellController, ILevelController levelController,
        IBoostTokensController boostTokensController, ITimeController timeController, IMilestoneBarController milestoneBarController,
        ITweenedIconsController tweenedIconsController, CancellationToken ct)
    {
        Fill();
        _resetLevelButton.Clicked += () => Change(new ResetLevelCommand());
        // Both flags are read on the click, not during setup, so they describe the level being
        // played then.
        _skipLevelButton.Clicked += () => Change(new CompleteTimberFellLevelCommand(
            levelController.IsCurrentLevelLastInSeason, levelController.IsCurrentLevelLastBeforeReferenceStrengthUpdate));
        // The order follows the command's parameters: coins, strength, capacity, level. All four
        // are whole numbers, so the compiler would not notice a swap.
        _applyValuesButton.Clicked += () => Change(new ApplyValuesCommand(
            Read(_coinsAmount), Read(_strengthLevelIndex), Read(_capacityLevelIndex), Read(_currentLevelIndex)));
        _resetProgressButton.Clicked += () => Change(new ResetProgressCommand());
        // The command travels with the payment of one token, so the boost is left to the token
        // controller to apply. The task is not awaited, and the cancellation token is passed on to
        // it.
        _speedBoostButton.Clicked += () =>
            boostTokensController.TryUseTokens(1, [new SpeedBoostCommand(SpeedBoost, timeController)], SPEED_BOOST_SOURCE, ct).Forget();
        _boostTokenTutorialButton.Clicked += () =>
        {
            // Runs once for each target found; if there is none, no tokens are given.
            foreach (var target in tweenedIconsController.GetTarget(milestoneBarController.BoostTokensTargetKey))
                boostTokensController.TryProvideFreeTutorialTokens(target, ct).Forget();
        };

        void Change(ISaveStateCommand command)
        {
            // The change comes before the restart request, so the new level is not asked for on
            // the old record. Fill comes last and replaces whatever was typed with what the record
            // now says.
            saveStateController.ModifyState(command, SerializationTime.NextFrame);
            timberFellController.RequestRestart();
            Fill();
        }

        void Fill()
        {
            // Fetched anew on each call but only once within it, so all four fields show the same
            // record. After a full reset there may be none, and each field then shows 0.
            var record = saveStateController.GetTimberFellSaveState();
            Write(_currentLevelIndex, static saved => saved.CompletedLevelCount);
            Write(_coinsAmount, static saved => saved.CoinsAmount);
            Write(_strengthLevelIndex, static saved => saved.StrengthLevelIndex);
            Write(_capacityLevelIndex, static saved => saved.CapacityLevelIndex);

            void Write(TextField field, Func<ITimberFellSaveState, int> value) =>
                field.Text = record.Match(value, static () => 0).ToInvariantString();
        }
    }

    /// <summary>What is no number fails before anything is stored.</summary>
    private static int Read(TextField field) => int.Parse(field.Text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
