/*
 * Guards where boosts lie and when they can be seen. Two tests build the bare scene into a World:
 * one measures the distance from the planned boosters to the places where somebody stands, the
 * other steps the World to see a boost vanish. The third plays a whole restaurant, because the
 * words of a lesson and the camera exist only there.
 */
namespace Quandrel.Tests.Games.GrillRush;

using System.Numerics;
using Quandrel.Application.Ads.SDK;
using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

public sealed class PlaceTests
{
    /// <summary>Whoever waits at a counter should not stand in a boost that nobody asked for, nor behind its price.</summary>
    [Fact]
    public void Boosts_lie_off_the_places_where_one_has_to_stand()
    {
        const float apart = 1.3f;
        using var world = new World();
        foreach (var root in RestaurantScene.Build()) Scenes.Active.Add(root);
        Component[] places =
        [
            .. Scenes.FindAll<WorkForceBehaviour>(true), .. Scenes.FindAll<UnlockUIBehaviour>(true), .. Scenes.FindAll<PileFront>(true),
        ];
        // With no places found the loops below would pass without comparing anything.
        Assert.NotEmpty(places);
        foreach (var booster in FloorPlan.Boosters)
            foreach (var place in places)
            {
                // Only X and Z count, so a place that is higher or lower than the boost is not
                // taken for a distant one.
                var away = place.Transform.Position - booster;
                Assert.True(new Vector2(away.X, away.Z).Length() > apart, $"The boost at {booster} lies on \"{place.Object.Name}\", {place.Transform.Position}");
            }
    }

    /// <summary>He had just taken another gift, stood on "Free" until its time was up, and got nothing.</summary>
    [Fact]
    public void A_boost_lies_there_only_while_it_can_be_taken()
    {
        using var world = new World();
        foreach (var root in RestaurantScene.Build()) Scenes.Active.Add(root);
        Scenes.Find<EconomyEngine>()!.SpawnMoneyBooster(0, 20, DateTime.UnixEpoch.AddMinutes(1), DateTime.UnixEpoch);
        var boost = Scenes.Find<BoosterBehaviour>()!.Object;
        // The boost is looked at after a step, here and again below, so that its parts have had a
        // frame to follow what was changed.
        world.Step();
        Assert.True(boost.Find("Floating")!.IsActive && boost.Require<CapsuleCollider>().Enabled);
        NextVideo.Current.ComeIn(TimeSpan.FromMinutes(3));
        world.Step();
        // One part left on is enough to fail: sign, ground and collider all have to be off.
        Assert.False(boost.Find("Floating")!.IsActive || boost.Find("Ground")!.IsActive || boost.Require<CapsuleCollider>().Enabled);
    }

    /// <summary>"Free" lay under it, and half of the money.</summary>
    [Fact]
    public void The_line_of_the_lesson_lies_on_no_boost()
    {
        const float toItsFoot = 1.28f;
        (string, int)[] bought = [(ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 2), (SECOND_TABLE_ID, 1)];
        // Describe writes the burger box as sold, which would end the lesson. The text has to
        // match to the letter, without a space after the colon, or the save stays as it was.
        using var restaurant = new Restaurant(Restaurant.Describe(0, bought).Replace("\"HasSoldBurgerBox\":true", "\"HasSoldBurgerBox\":false"));
        restaurant.Play(static async (waiter, player) =>
        {
            await player.Until(static () => Scenes.Find<WordsPlate>() is { ScreenRect: not null }, "the lesson");
            await player.Rest(4);       // until he is in the picture again
            Scenes.Find<EconomyEngine>()!.SpawnMoneyBooster(0, 20, DateTime.UnixEpoch.AddMinutes(1), DateTime.UnixEpoch);
            var boost = Scenes.Find<BoosterBehaviour>()!;
            var (camera, words) = (Stage.Current.Camera, Scenes.Find<WordsPlate>()!.ScreenRect!.Value);
            var toUs = Vector3.Normalize((camera.Position - waiter.Body.Position) with { Y = 0 });
            // From his feet the boost moves towards the camera in steps of .1 until it is no
            // higher on the screen than the middle of the words. There they would cover it if its
            // sign did not give way.
            boost.Transform.Position = waiter.Body.Position with { Y = 0 };
            while (Stage.Current.CurvedScreenPoint(boost.Transform.Position).Y > words.Centre.Y) boost.Transform.Position += toUs * .1f;
            await player.Rest(1);
            // The foot is found by going down from the sign along the camera's own up axis, since
            // the sign is judged as it appears on the screen. Y grows upwards there, so a larger Y
            // than the top of the words is clear of them.
            var foot = boost.Object.FindDeep("Sign")!.Transform.Position - Vector3.Transform(Vector3.UnitY, camera.Rotation) * toItsFoot;
            Player.Expect(true, Stage.Current.CurvedScreenPoint(foot).Y > words.Top, "The whole sign above the words");
        });
    }
}
