namespace Quandrel.Tests.Games.BlasterRally;

using System.Numerics;
using Quandrel.BlasterRally;
using Quandrel.BlasterRally.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class AlleyTests : IDisposable
{
    private readonly World world = new() { Random = new(3) };
    private readonly BlasterRallyCharacter racer;

    public AlleyTests()
    {
        new BlasterRallyContent().Register();
        var loading = Scenes.Load(BlasterRallyContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        racer = Scenes.FindAll<BlasterRallyCharacter>().Find(static racer => !racer.IsNPC)!;
        Step(.4f);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void Only_own_balls_join_the_string_and_the_first_one_leaves_it_first()
    {
        Visit(Scenes.FindAll<Bullet>().Find(static ball => ball.IdIndex != Lanes.Own)!.Transform.Position);
        Assert.Empty(racer.Bullets);
        var balls = Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own);
        foreach (var ball in balls[..3]) Visit(ball.Transform.Position);
        Step(1);
        Assert.Equal(balls[..3], racer.Bullets);
        Visit(OwnZone().GetStartPoint());
        Step(1);
        Assert.DoesNotContain(balls[0], racer.Bullets);
    }

    [Fact]
    public void A_pin_falls_with_its_last_hit_and_a_bomb_clears_the_whole_place()
    {
        var zone = OwnZone();
        var pin = zone.Targets[0];
        for (int i = pin.Health; i > 0; i--)
        {
            Assert.Contains(pin, zone.Targets);
            pin.Hit();
        }

        Assert.DoesNotContain(pin, zone.Targets);
        var bomb = Scenes.Find<Grenade>()!;
        var cleared = Scenes.FindAll<ShootZone>().Where(place => place.IdIndex == Lanes.Own)
            .OrderBy(static place => place.Transform.Position.Z).ElementAt(1);
        Visit(bomb.Transform.Position);
        Step(1);
        Assert.False(cleared.IsAlive);
        Assert.True(zone.IsAlive);
    }

    [Theory]
    [InlineData(Lanes.Own, 1), InlineData(0, 0)]
    public void A_ball_hurts_only_pins_of_the_place_where_it_was_fired(int lane, int harm)
    {
        var pin = Scenes.FindAll<ShootZone>().Find(zone => zone.IdIndex == lane)!.Targets[0];
        int before = pin.Health;
        var ball = Scenes.Find<Bullet>()!;
        ball.Fly(pin.MyShootZone!.IdIndex == Lanes.Own ? pin.MyShootZone : OwnZone());
        ball.Transform.Position = pin.Transform.Position + Vector3.UnitY;
        Step(.2f);
        Assert.Equal((before - harm, true), (pin.Health, ball == null));
    }

    [Theory]
    [InlineData(0, true), InlineData(Lanes.Own, false)]
    public void Only_who_clears_his_own_lane_has_won(int shooter, bool isOver)
    {
        foreach (var zone in Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == 0))
            foreach (var pin in zone.Targets.ToArray())
                while (pin.Health > 0)
                {
                    pin.HitBy = shooter;
                    pin.Hit();
                }

        Step(.1f);
        var feel = Scenes.Find<AlleyFeel>()!;
        Assert.Equal((isOver, "0"), (feel.End.ActiveSelf, feel.Counts[0].Text));
        if (isOver) Assert.Equal(("Too late!", "Pink was faster"), (feel.Text.Text, feel.Winner.Text));
    }

    [Fact]
    public void A_beginner_is_led_from_the_balls_to_his_own_pins_and_back_when_he_strays()
    {
        var coach = Scenes.Find<Coach>()!;
        Assert.Equal(("Grab all that is blue!", false), (coach.Advice, coach.Arrow.ActiveSelf));
        foreach (var ball in Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own)[..8]) Visit(ball.Transform.Position);
        Assert.Equal(("Knock down the blue pins!", true), (coach.Advice, coach.Arrow.ActiveSelf));
        Visit(new(Lanes.XOf(2), 0, 20));
        Assert.Equal("Back to the blue lane!", coach.Advice);
        Visit(OwnZone().GetStartPoint());
        Assert.False(coach.Arrow.ActiveSelf);
    }

    [Fact]
    public void Who_has_left_the_balls_behind_is_led_to_the_nearest()
    {
        var coach = Scenes.Find<Coach>()!;
        var balls = Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own);
        float first = balls.Min(static ball => ball.Transform.Position.Z);
        Visit(new(Lanes.XOf(Lanes.Own), 0, first - 5));
        Assert.True(coach.Arrow.ActiveSelf);
        Assert.Equal(first, coach.Arrow.Transform.Position.Z, 2f);
    }

    private static ShootZone OwnZone() => Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own)
        .MinBy(static zone => zone.Transform.Position.Z)!;

    private void Visit(Vector3 place)
    {
        racer.Transform.Position = place with { Y = 0 };
        Step(.5f);
    }

    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
