/*
 * Tests the rules of the jump in a small world built by hand: a floor, two platforms two units
 * apart, a body and both end screens. The constructor wires these together before they enter the
 * scene, and each test then taps or calls the rules directly and steps the world frame by frame.
 * Sixty frames make a second, and a Tap takes two of them. Dispose closes each test with a look
 * for logged errors.
 */
namespace Quandrel.Tests.Games.SomerHop;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.SomerHop;
using Xunit;

public sealed class HopTests : IDisposable
{
    /// <summary>
    /// Half the body's height of 1: standing on a platform whose top is at 1, its middle is at 1.5.
    /// The landing offset has to agree with it.
    /// </summary>
    private const float Middle = .5f;

    private readonly World world = new();
    private readonly SomerHopPlayer rules;
    private readonly SceneObject body, platform, coins;

    public HopTests()
    {
        GameView.Resize(540, 960);
        // Collisions can't tip him over or push him out of the lane, so what turns he makes come
        // from the tweens.
        var rigid = new Body { Locked = Axes.Turn | Axes.MoveZ };
        body = new("Body", new Vector3(0, 1 + Middle, 0)) { rigid, new BoxCollider { Size = new(.4f, 1, .4f) } };
        SomerHopFailUI fail = new();
        SomerHopLevelCompleteUI complete = new();
        SceneObject lost = EndScreens.Lost(new EndKeys()), won = EndScreens.Won(new EndKeys());
        lost.Add(fail);
        won.Add(complete);
        var particles = new Particles { Style = new() { Mesh = Diner.Puff, Life = 50 } };
        rules = new()
        {
            _player = body.Transform, _rb = rigid, _jumpParticle = particles, _failUI = fail, _levelCompleteUI = complete, _jumpMaxCount = 2,
            _landOffset = new(0, Middle, 0),
        };
        body.Add(new PlayerCollider { somerHopPlayer = rules });
        platform = Platform(0, 1.2f);
        coins = PrototypeScreens.Coins();
        foreach (var root in (SceneObject[])[
            new("Floor", layer: Layers.Ground) { new BoxCollider { Size = new(60, 1, 6), Centre = new(0, -.5f, 0) } }, platform, Platform(2, 1.2f),
            body,
            new("Rules") { rules }, new("Particles") { particles }, lost, won, coins])
            Scenes.Active.Add(root);
        world.Step(5);
    }

    private Vector3 Place => body.Transform.Position;

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void One_tap_turns_once_and_lands_two_units_on()
    {
        Tap();
        // With the two frames of Tap that makes 25, just past the middle of a jump of .8 s, or 48
        // frames. The top is at 1.5 + 2 = 3.5, and the eased turn has come to about 180 degrees.
        world.Step(23);
        Assert.True(Place.Y > 1 + Middle + 1.9f, $"highest at {Place.Y}");
        Assert.True(body.Transform.Up.Y < -.9f, "upside down halfway");
        // 70 frames by now: 48 for the jump and 12 for straightening are over.
        world.Step(45);
        Assert.Equal(2, Place.X, .03f);
        Assert.Equal(1 + Middle, Place.Y, .05f);
        Assert.True(body.Transform.Up.Y > .999f);
        Assert.Equal((0, false), (rules.CurrentJumpCount, rules.GameOver));
    }

    [Fact]
    public void A_second_tap_leads_on_from_the_air_and_a_third_one_does_nothing()
    {
        // The second tap comes after 24 frames, halfway, at about x = 1, and so looks for a
        // landing at 3. The platform at 2 ends at 2.6.
        Scenes.Active.Add(Platform(3, .9f));
        Tap();
        world.Step(22);
        Tap();
        Assert.Equal(30, rules._jumpParticle.Count);
        world.Step(10);
        Tap();
        // _jumpMaxCount is 2, so the third tap doesn't get as far as Jump, and no particles are
        // added to the 2 * 15.
        Assert.Equal((2, 30), (rules.CurrentJumpCount, rules._jumpParticle.Count));
        world.Step(50);
        Assert.Equal(3, Place.X, .1f);
        Assert.Equal(0, rules.CurrentJumpCount);
    }

    [Fact]
    public void A_tap_over_nothing_still_counts()
    {
        // The floor ends at x = 30, so the ray at 200 meets nothing. Jump has counted and puffed
        // before it looks, but starts no tween.
        Scenes.Find<SomerHopPlayer>()!._jumpDistance = 200;
        Tap();
        Assert.Equal((1, 15), (rules.CurrentJumpCount, rules._jumpParticle.Count));
        world.Step(30);
        Assert.Equal(0, Place.X, .01f);
    }

    [Fact]
    public void The_floor_ends_it_at_once_and_for_good()
    {
        Tap();
        world.Step(60);
        // From x = 2 the next landing is at 4, where there is only the floor.
        Tap();
        world.Step(60);
        Assert.Equal((true, false, false), (rules._failUI.Object.IsActive, rules._levelCompleteUI.Object.IsActive, coins.IsActive));
        // Fall turns him for .8 s and sinks him for 1 s, 108 frames together, before the body
        // becomes kinematic.
        world.Step(120);
        Assert.True(rules._rb.IsKinematic);
        var resting = Place;
        Tap();
        // A landing and a win, reported by hand after the loss: GameOver has to turn both away.
        rules.OnPlayerLand(platform, floor: false);
        rules.LevelEnd();
        world.Step(30);
        Assert.Equal((resting, false), (Place, rules._levelCompleteUI.Object.IsActive));
    }

    [Fact]
    public void What_carries_in_a_lava_level_sinks_no_faster_for_a_second_landing()
    {
        rules.OnPlayerLand(platform, floor: false);
        Assert.Null(platform.Get<SomerHopSink>());
        rules._lavaLevel = true;
        rules.OnPlayerLand(platform, floor: false);
        // The second landing finds the SomerHopSink of the first and adds none. Two of them would
        // take the platform down .9 in a second instead of .45.
        rules.OnPlayerLand(platform, floor: false);
        world.Step(60);
        Assert.Equal(1 - .45f, platform.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Who_goes_down_with_his_seat_is_told_something_else_than_who_leaps_beside_it()
    {
        rules._lavaLevel = true;
        rules.OnPlayerLand(platform, floor: false);
        // The top sinks from 1 to the floor at .45 a second, in about 2.2 s; eight seconds are
        // only the limit. He never jumps, so his last touch is then far more than .8 s old.
        for (int i = 0; i < 60 * 8 && !rules.GameOver; i++) world.Step();
        Assert.Equal((true, true), (rules.GameOver, rules.HasStayedTooLong));
    }

    [Fact]
    public void Who_only_brushes_a_seat_as_he_falls_has_not_stayed_too_long()
    {
        // Two seconds on the same platform would be enough to count as staying. Jump forgets what
        // was touched, so the touch after the tap starts the time anew, and 20 frames, .33 s, are
        // less than .8.
        world.Step(120);
        Tap();
        rules.OnPlayerLand(platform, floor: false);
        world.Step(20);
        rules.OnPlayerLand(new("Sea"), floor: true);
        Assert.Equal((true, false), (rules.GameOver, rules.HasStayedTooLong));
    }

    [Fact]
    public void A_coin_flies_to_the_counter_and_the_shore_is_reached_once()
    {
        // The coin hangs near the top of the jump, at 3.5, and the end lies where the jump comes
        // down.
        SceneObject coin = new("Coin", new Vector3(1, 3.4f, 0)) { new SomerHopCoin(), new SphereCollider { IsTrigger = true } },
            end = new("End", new Vector3(2, 1.4f, 0)) { new SomerHopEndLevelTrigger(), new BoxCollider { Size = new(1, .5f, 1), IsTrigger = true } };
        Scenes.Active.Add(coin);
        Scenes.Active.Add(end);
        Tap();
        world.Step(60);
        Assert.True(coin.IsDestroyed);
        Assert.Equal((true, false), (rules._levelCompleteUI.Object.IsActive, coins.IsActive));
        world.Step(60);
        Assert.Equal(1, coins.Require<GenericCoinUI>().CoinCount);
        // With the screen switched off GameOver is false again, so only _levelEndTriggered can
        // hold back a second LevelEnd.
        rules._levelCompleteUI.Object.SetActive(false);
        body.Require<PlayerCollider>().OnTriggerEnter(end.Require<BoxCollider>());
        Assert.False(rules._levelCompleteUI.Object.IsActive);
    }

    [Fact]
    public void By_physics_a_tap_is_a_push()
    {
        (rules._usePhysics, rules._jumpForce) = (true, new(2, 5, 0));
        // Jump returns right after the impulse here: it looks for no landing and starts no tween.
        Tap();
        world.Step(6);
        Assert.InRange(Place.X, .1f, .4f);
        Assert.True(Place.Y > 1 + Middle + .2f);
    }

    private void Tap()
    {
        Input.Hands.Press(new(270, 500));
        world.Step();
        Input.Hands.Release();
        world.Step();
    }

    /// <summary>
    /// The box hangs below its object, so that the object's y is the height of the top.
    /// </summary>
    private static SceneObject Platform(float x, float wide) => new("Platform", new Vector3(x, 1, 0))
    {
        new BoxCollider { Size = new(wide, .6f, 1), Centre = new(0, -.3f, 0) },
    };
}
