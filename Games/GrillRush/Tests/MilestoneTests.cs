/*
 * Checks that a milestone reached while nobody is there to pay for it is not lost. The controller
 * runs on a real save and on blanks that stand in for its other services. Stars are given first
 * without a listener, which must leave the milestone where it was; then a listener registers, and
 * CatchUp has to move it on and have it paid once.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.AddressableResources;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.SaveState;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Shared;
using Quandrel.Utils;
using Xunit;

public sealed class MilestoneTests
{
    /// <summary>The last notes may still fly when he presses the home key: nobody who would pay for the milestone is there any more.</summary>
    [Fact]
    public void Whoever_leaves_as_he_reaches_a_milestone_is_paid_at_his_next_visit()
    {
        // Saved at milestone 1 with 9 stars, just what the blank config below asks for.
        using var services = new PlayerServices("""
            {"GameSaveStates":{"grillrush":{"LastLevel":"Diner","MilestoneLevel":1,"Levels":[{"Name":"Diner","UnlockStars":9}]}}}
            """);
        var save = services.Get<ISaveStateController>();
        // Gives a task that is already finished, so nothing has to be waited for, and asks for 9
        // at whatever level.
        var levels = Blank.Of<IAddressableResourcesProvider<ILevelConfig>>(
            ("Get", static () => Task.FromResult(new Option<ILevelConfig>(Blank.Of<ILevelConfig>(("NextLevelRequirement", static () => 9))))));
        using var milestones = new MilestoneController(levels, save, Blank.Of<IEconomyAndGameplayMegaController>(),
            Blank.Of<IGrillRushAnalyticsController>(),
            Blank.Of<IMilestoneBarController>());
        // Setup has to be through at this point, without an await, since the calls below build on
        // it.
        Assert.True(milestones.SetupAfterSceneLoad(default).IsCompletedSuccessfully);
        milestones.UnlockStarsGiven(1, default);
        // Still 1 although the stars suffice: moving on now would use up the milestone with nobody
        // to pay for it.
        Assert.Equal(1, Reached());

        int payments = 0;
        // The listener finishes at once and counts its calls, so the result can be read right
        // after CatchUp.
        milestones.RegisterListener(Blank.Of<IMilestoneController.IMilestoneReachedListener>(("OnMilestoneReached", () =>
        {
            payments++;
            return Task.CompletedTask;
        })));
        milestones.CatchUp(default);
        // One step and one payment, even though the config would ask for the same 9 stars at the
        // next level.
        Assert.Equal((2, 1), (Reached(), payments));

        // Read from the save and not from the controller, as only what is saved lasts until the
        // next visit. Without a record it gives 0, which neither check accepts.
        int Reached() => save.GetGameSaveState().Match(static record => record.MilestoneLevel, static () => 0);
    }
}
