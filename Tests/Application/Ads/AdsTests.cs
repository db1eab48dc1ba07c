/*
 * Follows rewarded videos through the ads controller, with a network that the tests drive by hand
 * and a book of the analytics events. A test starts a step, ends it through Loading or Playing,
 * and then looks at the result, the UI block and the events. The order matters, because the
 * network makes a new source for each load and each showing: a source must be read after the call
 * that starts its step.
 */
namespace Quandrel.Tests.Application.Ads;

using Quandrel.Application.Ads;
using Quandrel.Application.Ads.SDK;
using Quandrel.Application.Analytics;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Xunit;

public sealed class AdsTests : IDisposable
{
    private static readonly RewardedVideoResult Watched = new(true, default), Skipped = new(false, "skipped".ToOption());

    private readonly Network network = new();
    private readonly EventBook events = new();
    private readonly PlayerServices services;
    private readonly IAdsController ads;

    public AdsTests()
    {
        // Binds the test's network and event book, so the real controller runs against both.
        services = new(bind: bindings =>
        {
            bindings.BindInstance<IAdsSDKController>(network);
            bindings.BindInstance<IAnalyticsController>(events);
        });
        ads = services.Get<IAdsController>();
    }

    private UIBlockType Block => services.Get<IUIBlockerController>().CurrentBlockType.CurrentValue;

    public void Dispose() => services.Dispose();

    [Fact]
    public void A_video_is_loaded_shown_and_followed_by_the_next()
    {
        ads.Initialize(default).Forget();
        // Initialize has started a load by now, so this ends that load and not the source the
        // network was created with.
        network.Loading.SetResult();
        var show = ads.ShowPreloadedRewardedVideo("double_coins", default);
        Assert.True(ads.IsShowingAd);
        Assert.Equal(UIBlockType.Blocked, Block);
        network.Playing.SetResult(Watched);
        Assert.True(show.Result);
        Assert.False(ads.IsShowingAd);
        Assert.Equal(UIBlockType.None, Block);
        // The last entry is the load of the next video, which stays open because nothing ends it;
        // hence no second success is listed.
        Assert.Equal(
            [
                "ads_init_start", "ads_init_success", "ads_rewarded_load", "ads_rewarded_load_success",
                "ads_rewarded_view_start source=double_coins", "ads_rewarded_view_complete source=double_coins", "ads_rewarded_load",
            ], events.Events);
    }

    [Fact]
    public void Two_offers_at_once_share_one_video()
    {
        // Set by hand to skip the loading, which is why no load success appears among the events.
        network.HasPreloadedRewardedVideo = true;
        var first = ads.ShowPreloadedRewardedVideo("a", default);
        // Joins the video already running: the network shows one, both offers get its result, and
        // the events name source a alone.
        var second = ads.ShowPreloadedRewardedVideo("b", default);
        network.Playing.SetResult(Skipped);
        Assert.False(first.Result);
        Assert.False(second.Result);
        Assert.Equal(1, network.Shown);
        Assert.Equal(["ads_rewarded_view_start source=a", "ads_rewarded_view_fail source=a", "ads_rewarded_load"], events.Events);
    }

    [Fact]
    public void After_a_failed_video_the_next_offer_works()
    {
        network.HasPreloadedRewardedVideo = true;
        var failing = ads.ShowPreloadedRewardedVideo("a", default);
        var sharing = ads.ShowPreloadedRewardedVideo("b", default);
        // The failure must reach both offers and still lift the block and the showing state.
        network.Playing.SetException(new IOException("no signal"));
        Assert.IsType<IOException>(failing.Exception!.InnerException);
        Assert.IsType<IOException>(sharing.Exception!.InnerException);
        Assert.False(ads.IsShowingAd);
        Assert.Equal(UIBlockType.None, Block);

        // Showing the failed video cleared this flag in the network, so the next offer needs it
        // set again.
        network.HasPreloadedRewardedVideo = true;
        var next = ads.ShowPreloadedRewardedVideo("a", default);
        // Playing is a new source since the last offer; setting a result on the failed one would
        // throw.
        network.Playing.SetResult(Watched);
        Assert.True(next.Result);
    }

    [Fact]
    public void After_a_failed_load_an_offer_is_refused_and_the_next_load_works()
    {
        var load = ads.TryPreloadRewardedVideo(default);
        network.Loading.SetException(new IOException("no signal"));
        Assert.True(load.IsFaulted);
        // With no video ready the offer ends with false; the earlier load failure does not reach
        // it as an exception.
        Assert.False(ads.ShowPreloadedRewardedVideo("a", default).Result);
        ads.TryPreloadRewardedVideo(default).Forget();
        network.Loading.SetResult();
        Assert.True(ads.HasPreloadedRewardedVideo);
    }

    [Fact]
    public void An_offer_waits_for_the_video_that_loads()
    {
        ads.TryPreloadRewardedVideo(default).Forget();
        var show = ads.ShowPreloadedRewardedVideo("a", default);
        Assert.Equal(0, network.Shown);
        // Ending the load lets the waiting offer go on within this call, so Playing on the next
        // line already belongs to the started video.
        network.Loading.SetResult();
        network.Playing.SetResult(Watched);
        Assert.True(show.Result);
    }

    [Fact]
    public void A_cancelled_offer_shows_nothing()
    {
        network.HasPreloadedRewardedVideo = true;
        // The token is cancelled before the call, so neither the network nor the UI block may be
        // touched.
        var show = ads.ShowPreloadedRewardedVideo("a", new(canceled: true));
        Assert.True(show.IsCanceled);
        Assert.Equal(0, network.Shown);
        Assert.Equal(UIBlockType.None, Block);
    }
}
