/*
 * AdsController calls these around its work: a start or load event before a step, the matching
 * outcome after it. When a step throws, no outcome is sent.
 */
namespace Quandrel.Application.Ads.Analytics;

/// <summary>Reports how the rewarded videos fare.</summary>
public interface IAdsAnalyticsController
{
    void SendInitStart();

    void SendInitSuccess();

    void SendRewardedVideoLoad();

    void SendRewardedVideoLoadSuccess();

    void SendRewardedVideoViewStart(string placement);

    void SendRewardedVideoViewComplete(string placement);

    void SendRewardedVideoViewFail(string placement);
}
