/*
 * Tests the climbing rules on a bare stage: one broad sheet of ice, an engine with empty labels,
 * and climbers made of a body, two hands and a pivot. The constructor sets up world, engine and
 * ice for each test; the helpers Climber, Wall and Tap add the rest. Climbers hang at depth 0 and
 * the walls stand behind them, where Feel's ray goes. A climber has to be stepped once before it
 * knows the engine.
 */
namespace Quandrel.Tests.Games.Climber;

using System.Numerics;
using Quandrel.Climbing;
using Quandrel.Runtime;
using Xunit;

public sealed class ClimberTests : IDisposable
{
    private readonly World world = new();
    /// <summary>
    /// The sea is a bare object for the engine to raise; without a Water component it drowns
    /// nobody.
    /// </summary>
    private readonly SceneObject sea = new("Sea", new Vector3(0, -30, 0)), rig = new("Rig"), death = new("Death");
    private readonly ClimberEngine engine;

    public ClimberTests()
    {
        engine = new()
        {
            _water = sea.Transform, _deathScreen = death, _scoreText = new Label(), _placementText = new Label(), _camereParent = rig.Transform,
            CharacterUICanvas = new("Names"),
            CharacterUITemplate = new(static () =>
            {
                var (name, place) = (new Label(), new StickTo());
                return new("Name", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { name, place, new CharacterUI { _name = name, _place = place } };
            }),
            WaterStopOffset = -20, _cameraAnimation = new(),
        };
        foreach (var one in (SceneObject[])[sea, rig, death, new("Engine") { engine }]) Scenes.Active.Add(one);
        // Centred on 0 and 60 high, the ice reaches from -30 to 30, and from -10 to 10 across.
        Wall(0, 60, climbable: true);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Whoever_climbs_past_a_rival_is_cheered_once()
    {
        global::Climber player = Climber(isPlayer: true, height: 5), near = Climber(isPlayer: false, height: 9);
        // Stays far above the player throughout, so the cheer can be about no one but Otto.
        Climber(isPlayer: false, height: 40);
        near.ClimberName = "Otto";
        var cheer = new SceneObject("Cheer", active: false);
        var overtaking = new Overtaking { Engine = engine, Cheer = cheer, Words = new() };
        Scenes.Active.Add(new SceneObject("Overtaking") { overtaking });
        Scenes.Active.Add(cheer);
        world.Step(3);
        Assert.False(cheer.ActiveSelf);
        // Carries the body along, from 5 to about 11, and so past the rival at 9.
        player._pivotPoint.Position = new(0, 12, 0);
        world.Step(2);
        Assert.Equal((true, "Past Otto!"), (cheer.ActiveSelf, overtaking.Words.Text));
        cheer.SetActive(false);
        // Down below the rival and up again: the second time past him must stay without a cheer.
        player._pivotPoint.Position = new(0, 5, 0);
        world.Step(2);
        player._pivotPoint.Position = new(0, 12, 0);
        world.Step(2);
        Assert.False(cheer.ActiveSelf);
    }

    [Fact]
    public void Each_tap_takes_hold_with_the_other_hand_where_it_is_and_the_best_height_counts()
    {
        var climber = Climber(isPlayer: true, height: 5);
        // Just over half a second, which is one way of the swing: the pivot has arrived at -15
        // degrees, read as 345.
        world.Step(31);
        Assert.Equal((true, 345), (climber._lastPointWasRight, (int)MathF.Round(climber._pivotPoint.LocalAngles.Z)));
        var hand = climber._leftPoint.Position;
        Tap();
        // The hand swings on a little before the tap is handled, hence the tolerance.
        Assert.Equal(hand.Y, climber._pivotPoint.Position.Y, .1f);
        Assert.False(climber._lastPointWasRight);
        Assert.Equal(MathF.Round(climber._pivotPoint.Position.Y * 10) / 10, climber._score);
        Assert.Equal($"Climbed: {(int)climber._score}m", engine._scoreText.Text);
        // Longer than the second that the camera takes to move to the body, which hangs about 1
        // below the hold.
        world.Step(70);
        Assert.Equal(rig.Transform.Position.Y, climber._score - 1, 1.5f);
        // A tap every 6 frames, a tenth of a second, comes while the punch of .3 seconds is still
        // under way.
        for (int i = 0; i < 6; i++)
        {
            Tap();
            world.Step(4);
        }

        Assert.Equal(1, climber.Character.LocalScale.X, .001f);        // hasty taps don't make him grow
        float best = climber._score;
        // After seven taps the right hand is next again. At 3.5 its hold is above the least height
        // that counts but below the best so far.
        climber._rightPoint.Position = new(1, 3.5f, 0);
        Tap();
        Assert.Equal((best, false), (climber._score, climber.Dead));
    }

    [Fact]
    public void A_loose_piece_falls_with_who_trusts_it_and_so_does_who_finds_nothing()
    {
        var climber = Climber(isPlayer: true, height: 5);
        world.Step(10);
        // Set to the height of the hand that comes next, and nearer than the ice, so the ray meets
        // this piece first.
        var loose = Wall(-2, .8f, climbable: false, height: climber._leftPoint.Position.Y);
        var reason = new Label();
        death.Add(new WhyLost { Text = reason });
        Tap();
        Assert.Equal((true, true, WhyLost.Crack), (climber.Dead, death.ActiveSelf, reason.Text));
        float before = loose.Transform.Position.Y;
        // A little more than the 2 seconds in which a loose piece drops by 10.
        world.Step(130);
        Assert.Equal(10, before - loose.Transform.Position.Y, .2f);

        var rival = Climber(isPlayer: false, height: 8);
        rival.Transform.Position += new Vector3(200, 0, 0);        // beside the wall there is air
        // Lets the rival start. The engine won't wake him meanwhile, as it checks nobody once the
        // player is dead.
        world.Step();
        rival.Activate();
        Assert.True(rival.Dead);
    }

    [Fact]
    public void Rivals_wake_when_the_player_is_near_count_when_they_are_higher_and_hold_on_while_there_is_only_air()
    {
        Climber(isPlayer: true, height: 5);
        global::Climber near = Climber(isPlayer: false, height: 8), far = Climber(isPlayer: false, height: 20);
        world.Step(30);
        // Waking reaches up to 5 + 6 = 11, so 8 wakes and 20 sleeps on. Both are higher than the
        // player, who is therefore third.
        Assert.Equal((true, false, 3), (near.Active, far.Active, engine.Placement));
        far.Dead = true;
        world.Step(30);
        Assert.Equal("2nd", engine._placementText.Text);
        Assert.Equal(["1st", "3rd", "4th", "21th"], ((int[])[1, 3, 4, 21]).Select(ClimberEngine.NameOf));

        // The right hand holds since waking, so the left is next; 300 up it is far beyond the top
        // of the ice.
        near._leftPoint.LocalPosition = new(0, 300, 0);
        near._findGoodPoint = true;        // tries at once, again and again
        // Three misses bring the patience from 3 to 0; the try after them takes hold of air and
        // kills him.
        world.Step(3);
        Assert.False(near.Dead);
        world.Step(2);
        Assert.True(near.Dead);
    }

    private void Tap()
    {
        Input.Hands.Press(new(100, 100));
        world.Step();
        Input.Hands.Release();
        world.Step();
    }

    private static SceneObject Wall(float x, float high, bool climbable, float height = 0)
    {
        // A loose piece stands at depth .5, in front of the ice at 1, and is 2 wide where the ice
        // is 20.
        var wall = new SceneObject("Wall", new Vector3(x, height, climbable ? 1 : .5f), layer: Layers.Walls)
        {
            new Wall { Climbable = climbable }, new BoxCollider { Size = new(climbable ? 20 : 2, high, .2f) },
        };
        Scenes.Active.Add(wall);
        return wall;
    }

    private static global::Climber Climber(bool isPlayer, float height)
    {
        SceneObject left = new("Left", new Vector3(-1, 1, 0)), right = new("Right", new Vector3(1, 1, 0)),
        pivot = new("Pivot", new Vector3(1, height + 1, 0));
        var body = new SceneObject("Body", new Vector3(0, height, 0)) { left, right };
        var effect = new Template(static () => new("Effect"));
        var climber = new global::Climber
        {
            IsPlayer = isPlayer, Character = body.Transform, Figure = body.Transform, _leftPoint = left.Transform, _rightPoint = right.Transform,
            _pivotPoint = pivot.Transform,
            _autoClimbRange = (90, 90), _latchEffect = effect, _wallHitDecal = effect, _missEffect = effect,
        };
        body.Add(climber);
        Scenes.Active.Add(pivot);
        Scenes.Active.Add(body);
        return climber;
    }
}
