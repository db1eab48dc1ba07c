/*
 * Turns a return home into one "return_home" event that carries the notifications, the game's id
 * and the kind of return.
 */
namespace Quandrel.Application.ReturnHome.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;

/// <inheritdoc/>
public sealed class MilestoneBarAnalyticsController(IAnalyticsController analyticsController) : IMilestoneBarAnalyticsController
{
    public void SendReturnHomePressed(
        GameId gameId, bool hasLevelUpNotification, bool hasExpandHomeNotification, bool hasPendingChestNotification, bool isForced)
    {
        // Added in a fixed order, so the same notifications give the same text: level-up and chest
        // become "level_up,pending_chest", and none at all gives an empty source.
        var sources = new List<string>();
        if (hasLevelUpNotification) sources.Add("level_up");
        if (hasExpandHomeNotification) sources.Add("expand_home");
        if (hasPendingChestNotification) sources.Add("pending_chest");
        analyticsController.SendEvent(new("return_home",
        [
            AnalyticsParameters.Dimensions.Source(string.Join(',', sources)),
            AnalyticsParameters.Dimensions.GameId(gameId),
            AnalyticsParameters.Dimensions.Type(isForced ? "forced" : "organic"),
        ]), forced: false);
    }
}
