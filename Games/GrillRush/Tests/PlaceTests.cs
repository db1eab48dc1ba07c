namespace Quandrel.Tests.Games.GrillRush;

using System.Numerics;
using Quandrel.Application.Ads.SDK;
using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;
using Xunit;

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
        Assert.NotEmpty(places);
        foreach (var booster in FloorPlan.Boosters)
            foreach (var place in places)
            {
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
        world.Step();
        Assert.True(boost.Find("Floating")!.IsActive && boost.Require<CapsuleCollider>().Enabled);
        NextVideo.Current.ComeIn(TimeSpan.FromMinutes(3));
        world.Step();
        Assert.False(boost.Find("Floating")!.IsActive || boost.Find("Ground")!.IsActive || boost.Require<CapsuleCollider>().Enabled);
    }
}
