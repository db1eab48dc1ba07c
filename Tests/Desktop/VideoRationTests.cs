/*
 * Checks how the pause after a rewarded video shows itself to the player, with VideoRation bound
 * into a set of player services. A first video succeeds and starts the pause; until it is over,
 * further videos are refused and keys paid by video show a countdown in their "Video Rest" child.
 * The tests let time pass by stepping the world's frames, so no real waiting is involved. The last
 * test follows the separate clock on the victory keys, which also depends on what was offered
 * before.
 */
namespace Quandrel.Tests.Desktop;

using Quandrel.Application.Ads;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;
using Quandrel.Tests.Application.Platform;
using Xunit;

public sealed class VideoRationTests
{
    [Fact]
    public void After_a_video_the_whole_house_waits_and_its_keys_say_how_long()
    {
        using var services = new PlayerServices(bind: static bindings => bindings.BindSingle<VideoRation>());
        var ads = services.Get<IAdsController>();
        int clicks = 0;
        var key = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 300, 120), "Free", Theme.Video, () => clicks++).PaidByVideo();
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), key });
        Tap();
        Assert.True(ads.ShowPreloadedRewardedVideo("first", default).Result);

        // This tap falls into the pause and must not reach the key's action, so the count below is
        // still 1.
        Tap();
        Assert.False(ads.ShowPreloadedRewardedVideo("second", default).Result);
        // CanOfferVideo stays true during the pause: a video is still on offer, only later, and
        // the key can say when.
        Assert.Equal((1, "<size=70%>Free in</size> 3:00", true), (clicks, key.Find("Video Rest")!.GetInChildren<Label>()!.Text, ads.CanOfferVideo));

        // The pause is turned from seconds into frames, so the test follows a changed Pause by
        // itself; only the "3:00" in the expected texts would need changing.
        services.World.Step((int)(VideoRation.Pause.TotalSeconds * WorldClock.FramesPerSecond));
        Tap();
        Assert.Equal(2, clicks);
        Assert.True(ads.ShowPreloadedRewardedVideo("third", default).Result);

        void Tap()
        {
            // Two frames pass first, so that the key can take its place and its present state
            // before its rectangle is read.
            services.World.Step(2);
            services.TapAt(((RectTransform)key.Transform).ScreenRect.Centre);
        }
    }

    /// <summary>Some get their words only when they are shown: their cover began with an empty line.</summary>
    [Theory]
    [InlineData("Keep it", "Keep it\nin 3:00")]
    [InlineData("", "<size=70%>Free in</size> 3:00")]
    public void A_wide_key_that_waits_says_what_will_be_free(string text, string said)
    {
        using var services = new PlayerServices(bind: static bindings => bindings.BindSingle<VideoRation>());
        // At 820 units the key has room for its own words above the time; without words it falls
        // back to the text of the narrow key.
        var key = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 820, 200), text, Theme.Video).PaidByVideo();
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), key });
        Assert.True(services.Get<IAdsController>().ShowPreloadedRewardedVideo("skin", default).Result);
        services.World.Step(2);
        Assert.Equal(said, key.Find("Video Rest")!.GetInChildren<Label>()!.Text);
    }

    /// <summary>A clock ran down to a doubled reward, at the first victory of somebody who had never seen one.</summary>
    [Fact]
    public void Only_who_has_been_offered_twice_the_reward_is_told_when_the_next_comes()
    {
        using var services = new PlayerServices(bind: static bindings => bindings.BindSingle<VideoRation>());
        // The doubling key is switched off in this showing, so it does not count as an offer.
        ShowKeys(offersNone: true);
        Assert.True(services.Get<IAdsController>().ShowPreloadedRewardedVideo("chest", default).Result);
        // The pause is running, but no doubling was offered before this showing, so there is no
        // clock.
        Assert.False(ShowKeys());
        services.World.Step((int)(VideoRation.Pause.TotalSeconds * WorldClock.FramesPerSecond));
        // Now the doubling is offered with no pause running, so there is nothing to count down to;
        // the showing after the next video has both conditions and gets its clock.
        Assert.False(ShowKeys());
        Assert.True(services.Get<IAdsController>().ShowPreloadedRewardedVideo("chest", default).Result);
        Assert.True(ShowKeys());

        bool ShowKeys(bool offersNone = false)
        {
            var keys = OfferKeys.Build();
            Scenes.Active.Add(new SceneObject("Victory", Canvas.NewRect()) { new Canvas(), keys });
            services.World.Step(2);
            // The key is switched after the first two frames and before the sixty in which the
            // offer can notice its state.
            keys.Require<DoublingOffer>().Double.Object.SetActive(!offersNone);
            services.World.Step(60);
            bool isClockThere = keys.Find("Next Gift")!.ActiveSelf;
            keys.Destroy();
            return isClockThere;
        }
    }
}
