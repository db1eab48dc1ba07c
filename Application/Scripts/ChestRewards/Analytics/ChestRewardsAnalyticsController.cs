/*
 * Turns what happens at the chest bar into two named events and passes them to the general
 * analytics controller, keeping no state of its own. A bar going from a quarter to a half is sent
 * as 250 and 500, and its type is "claimable" when the caller says that this stretch yields a
 * chest.
 */
namespace Quandrel.Application.ChestRewards.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc cref="IChestRewardsAnalyticsController"/>
public sealed class ChestRewardsAnalyticsController(IAnalyticsController analyticsController) : IChestRewardsAnalyticsController
{
    /// <summary>Both ends of the way are reported in thousandths.</summary>
    public void SendProgressShow(Permille previousProgress, Permille currentProgress, int claimedChestCount, bool isClaimable) =>
        analyticsController.SendEvent(
            new("chest_claim_progress_show",
            [
                AnalyticsParameters.Metrics.Ratio(previousProgress.Permilles),
                AnalyticsParameters.Metrics.Progress(currentProgress.Permilles),
                AnalyticsParameters.Metrics.Count(claimedChestCount),
                AnalyticsParameters.Dimensions.Type(isClaimable ? "claimable" : "progress"),
            ]),
            false);

    /// <summary>
    /// Carries the same count metric as the progress event.
    /// </summary>
    public void SendClaimButtonPress(int claimedChestCount) =>
        analyticsController.SendEvent(new("chest_claim_button_press", [AnalyticsParameters.Metrics.Count(claimedChestCount)]), false);
}
