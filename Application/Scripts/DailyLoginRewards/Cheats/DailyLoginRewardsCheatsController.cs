/*
 * Shows the stored claim count and last claim time on the cheat page and writes the page's changes
 * back as save commands. After each change the page is filled again from the save state, so it
 * shows what was stored.
 */
namespace Quandrel.Application.DailyLoginRewards.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.DailyLoginRewards;
using Quandrel.Utils;

/// <summary>Lets the calendar be claimed again, from any day.</summary>
public sealed class DailyLoginRewardsCheatsController(ICheatsController cheatsController, ISaveStateController saveStateController)
    : CheatsPageController<DailyLoginRewardsCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(DailyLoginRewardsCheatsPageUI page)
    {
        // Filled before the handlers are attached, so this first fill cannot come back as a
        // change.
        Fill(page);
        page.ResetLastClaimTime += () => Change(new ResetLastClaimTime());
        page.SetClaimCounter += count => Change(new SetClaimCounter(count));

        void Change(ISaveStateCommand command)
        {
            saveStateController.ModifyState(command, SerializationTime.NextFrame);
            Fill(page);
        }
    }

    private void Fill(DailyLoginRewardsCheatsPageUI page)
    {
        var record = saveStateController.GetCurrentState().DailyLoginRewardsSaveState;
        page.SetData(record.Match(static record => record.ClaimCount, static () => 0), record.FlatMap(static record => record.LastClaimLocalTime));
    }

    private sealed class ResetLastClaimTime : DailyLoginRewardsSaveStateCommand
    {
        /// <summary>
        /// The claim count stays, so the calendar goes on with the next reward on the same day.
        /// </summary>
        protected override void Execute(DailyLoginRewardsSaveState record) => record.LastClaimLocalTime = null;
    }

    private sealed class SetClaimCounter(int count) : DailyLoginRewardsSaveStateCommand
    {
        /// <summary>
        /// The count is also the position of the next reward: 0 leads to the very first one. The
        /// last claim time stays, so today may still be used up.
        /// </summary>
        protected override void Execute(DailyLoginRewardsSaveState record) => record.ClaimCount = count;
    }
}
