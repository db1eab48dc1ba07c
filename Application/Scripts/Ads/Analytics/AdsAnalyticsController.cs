/*
 * Turns each step of the rewarded videos into a named event for the general analytics. Events
 * about a view carry the placement as their source, which tells the offers apart; those about
 * set-up and loading carry no parameters.
 */
namespace Quandrel.Application.Ads.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class AdsAnalyticsController(IAnalyticsController analyticsController) : IAdsAnalyticsController
{
    public void SendInitStart() => Send("ads_init_start");

    public void SendInitSuccess() => Send("ads_init_success");

    public void SendRewardedVideoLoad() => Send("ads_rewarded_load");

    public void SendRewardedVideoLoadSuccess() => Send("ads_rewarded_load_success");

    public void SendRewardedVideoViewStart(string placement) => Send("ads_rewarded_view_start", AnalyticsParameters.Dimensions.Source(placement));

    public void SendRewardedVideoViewComplete(string placement) =>
        Send("ads_rewarded_view_complete", AnalyticsParameters.Dimensions.Source(placement));

    public void SendRewardedVideoViewFail(string placement) => Send("ads_rewarded_view_fail", AnalyticsParameters.Dimensions.Source(placement));

    /// <summary>
    /// Without parameters the array is empty, not null. No event is forced.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), forced: false);
}
