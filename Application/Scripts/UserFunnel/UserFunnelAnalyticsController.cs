/*
 * Reports onboarding as an ordered list of events. The public handlers turn what happened into a
 * Step, and Send reports it only when the entry at the saved position expects that very Step. A
 * match goes to both the Facebook and the analytics controller, and a command then moves the
 * position on by one. Because the position is kept in the save state and not here, this class
 * holds no progress of its own.
 */
namespace Quandrel.Application.UserFunnel;

using Quandrel.Application.Analytics;
using Quandrel.Application.FacebookSDK;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>
/// Walks a fixed list of events, one at a time and never back. What happens while the list stands at something else is forgotten.
/// </summary>
public sealed class UserFunnelAnalyticsController(
    IFacebookSDKController facebookSDKController,
    IAnalyticsController analyticsController,
    ISaveStateController saveStateController) : IUserFunnelAnalyticsController
{
    private const int FIRST_REPORTED_LEVEL = 3;

    /// <summary>The level in a name is a label: it stands for one more level-up, whatever level was reached.</summary>
    private static readonly IReadOnlyList<(string Name, Step Step)> FUNNEL_EVENTS =
    [
        ("f_start_game_1", Step.StartGame),
        ("f_first_chest_progress_25", Step.ChestProgress25),
        ("f_first_chest_progress_50", Step.ChestProgress50),
        ("f_first_chest_progress_75", Step.ChestProgress75),
        ("f_first_chest_progress_100", Step.ChestProgress100),
        ("f_start_meta_1", Step.StartMeta),
        ("f_open_chest_1", Step.OpenChest),
        ("f_start_game_2", Step.StartGame),
        ("f_start_meta_2", Step.StartMeta),
        ("f_start_game_3", Step.StartGame),
        ("f_player_level_3", Step.PlayerLevelUp),
        ("f_player_level_4", Step.PlayerLevelUp),
        ("f_player_level_5", Step.PlayerLevelUp),
        ("f_player_level_6", Step.PlayerLevelUp),
        ("f_player_level_7", Step.PlayerLevelUp),
        ("f_player_level_8", Step.PlayerLevelUp),
        ("f_player_level_9", Step.PlayerLevelUp),
        ("f_player_level_10", Step.PlayerLevelUp),
        ("f_player_level_11", Step.PlayerLevelUp),
        ("f_player_level_12", Step.PlayerLevelUp),
        ("f_player_level_13", Step.PlayerLevelUp),
        ("f_player_level_14", Step.PlayerLevelUp),
        ("f_player_level_15", Step.PlayerLevelUp),
    ];

    /// <summary>What an event of the funnel stands for.</summary>
    public enum Step
    {
        /// <summary>
        /// A step can stand at several positions, StartGame at 0, 7 and 9, so progress is counted
        /// in positions and not in steps.
        /// </summary>
        StartGame = 0,
        ChestProgress25 = 1,
        ChestProgress50 = 2,
        ChestProgress75 = 3,
        ChestProgress100 = 4,
        StartMeta = 5,
        OpenChest = 6,
        PlayerLevelUp = 7,
    }

    public void HandleStartGame() => Send(Step.StartGame);

    public void HandleChestProgress(Permille progress)
    {
        // The order must rise: with the list at the 25 event, 600 permille tries 25, then 50, and
        // leaves out 75. Tried the other way round, 50 would be refused before 25 was sent.
        // Repeated calls are harmless, as a passed step no longer matches.
        if (progress.Permilles >= 250) Send(Step.ChestProgress25);
        if (progress.Permilles >= 500) Send(Step.ChestProgress50);
        if (progress.Permilles >= 750) Send(Step.ChestProgress75);
        if (progress.Permilles >= 1000) Send(Step.ChestProgress100);
    }

    public void HandleOpenChest() => Send(Step.OpenChest);

    public void HandleStartMeta() => Send(Step.StartMeta);

    public void HandlePlayerLevelUp(int level)
    {
        // The level only has to reach the threshold and does not choose the event: at position 10,
        // reaching level 7 sends f_player_level_3.
        if (level >= FIRST_REPORTED_LEVEL) Send(Step.PlayerLevelUp);
    }

    private void Send(Step step)
    {
        // A save without funnel state counts as position 0, the first start of a game.
        int position = saveStateController.GetCurrentState().FunnelSaveState.Match(static record => record.FunnelStep, static () => 0);
        // The range is checked before the list is read, since after the last event, at index 22,
        // the position is 23.
        if (position < 0 || position >= FUNNEL_EVENTS.Count || FUNNEL_EVENTS[position].Step != step) return;
        string name = FUNNEL_EVENTS[position].Name;
        facebookSDKController.SendEvent(name, parameters: null);
        analyticsController.SendEvent(new(name), forced: false);
        saveStateController.ModifyState(new IncreaseFunnelStepCommand(), SerializationTime.NextFrame);
    }

    /// <summary>Moves the funnel on to its next event.</summary>
    public sealed class IncreaseFunnelStepCommand : ApplicationSaveStateCommand
    {
        /// <summary>
        /// Creates the state at the first event, starting from the same 0 that Send assumes when
        /// there is none.
        /// </summary>
        protected override void Execute(ApplicationSaveState saveState) => (saveState.FunnelSaveState ??= new()).FunnelStep++;
    }
}
