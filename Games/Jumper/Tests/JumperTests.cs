/*
 * Tests the jumper in a small world without the river's art, stepped by hand at 60 steps a second.
 * The constructor sets him on a back at the origin with the next one raised ahead; each test then
 * holds and releases the pointer, steps through the flight and checks where he ended. Charging
 * starts at .5 and gains 2 a second, so a jump of d needs a hold of (d - .5) / 2 seconds.
 */
namespace Quandrel.Tests.Games.Jumper;

using System.Numerics;
using Quandrel.Jumping;
using Quandrel.Runtime;
using Xunit;

public sealed class JumperTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject player = new("Player"), meter = new("Meter"), death = new("Death");
    /// <summary>
    /// Needs global::, as plain Jumper would mean the namespace around this class.
    /// </summary>
    private readonly global::Jumper jumper;
    /// <summary>
    /// Goes up each time the landing template makes an effect.
    /// </summary>
    private int effects;

    /// <summary>
    /// Platforms keep the default greatest distance of 5 and least length of 1, so the first one
    /// lies 4 to 5 ahead and is 1 to 1.5 long.
    /// </summary>
    public JumperTests()
    {
        var model = new SceneObject("Model") { new Animator(new StateTable().Add("Idle")) };
        player.Add(model);
        jumper = new()
        {
            _chargeMeterParent = meter, _chargeMeter = meter.Transform, _player = player.Transform, _deathScreen = death, _scoreText = new Label(),
            _nextPlatformMinDistance = 4, _nextPlatformMaxScale = 1.5f,
            _landEffect = new(() => new($"Effect {++effects}")), _characterAnimator = model.Require<Animator>(),
            _platformTemplate = new(static () => Back()),
        };
        var feet = new SceneObject("Feet")
        {
            new BoxCollider { IsTrigger = true, Size = new(.2f), Centre = new(0, .1f, 0) }, new JumperCollider { _jumper = jumper },
        };
        player.Add(feet);
        player.Add(jumper);
        foreach (var one in (SceneObject[])[player, meter, death, Back()]) Scenes.Active.Add(one);
        // Two thirds of a second: the next platform has its full length after .5, but is still
        // rising, which takes 1.
        world.Step(40);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Jumps_as_far_as_it_was_held_scores_and_raises_the_next_platform_ahead()
    {
        // Kept now, because the landing puts a new platform into Next.
        var first = jumper.Next!.Transform;
        Assert.InRange(first.Position.Z, 4, 5);
        Assert.Equal(0, first.Position.Y, .15f);
        // With the platform at 4.5 this holds for 2 seconds, and .5 + 2 * 2 is 4.5 again.
        Hold((first.Position.Z - .5f) / 2);
        Assert.True(meter.ActiveSelf is false && !jumper.IsOnGround);
        world.Step(60);
        Assert.Equal((true, 1, 1, 0f), (jumper.IsOnGround, jumper.Score, effects, player.Transform.Position.Y));
        // The feet touch before the leap is over and the landing stops it there, so he comes down
        // a little short.
        Assert.Equal(first.Position.Z, player.Transform.Position.Z, .4f);
        var (standing, next) = (jumper.Standing!.Transform, jumper.Next!.Transform);
        world.Step(60);
        Assert.Same(first, standing);
        Assert.True(next.Position.Z - next.Scale.Z / 2 > standing.Position.Z + standing.Scale.Z / 2, "They stand apart");
    }

    [Fact]
    public void Whoever_hops_on_the_spot_gets_no_platform_inside_another_one()
    {
        var before = jumper.Next!.Transform;
        // One step of charge, so he comes down on the back he left, and even that scores. With the
        // old platform at 4.6 and 1.2 long, him at .5 and a new length of 1.4, the distance is at
        // least 4.6 + 1.3 + .8 - .5 = 6.2, which leaves .8 between the two.
        Hold(.02f);
        world.Step(60);
        Assert.Equal(1, jumper.Score);
        var next = jumper.Next!.Transform;
        Assert.True(next.Position.Z - next.Scale.Z / 2 > before.Position.Z + before.Scale.Z / 2);
    }

    [Fact]
    public void Who_lets_go_while_the_mark_lies_on_the_next_back_lands_there()
    {
        var mark = new SceneObject("Mark") { new LandingMark { Jumper = jumper } };
        Scenes.Active.Add(mark);
        var goal = jumper.Next!;
        Input.Hands.Press(new(100, 100));
        // The farthest goal, 5, needs 135 steps; the limit of 200 only keeps a mark that fails to
        // arrive from looping forever.
        for (int i = 0; i < 200 && mark.Transform.Position.Z < goal.Transform.Position.Z; i++) world.Step();
        Input.Hands.Release();
        world.Step(60);
        Assert.Equal((1, 0f), (jumper.Score, mark.Transform.LocalScale.X));
        Assert.Same(goal, jumper.Standing);
    }

    /// <summary>
    /// The shortest platform reaches .5 to each side, so .42 before the middle still lands and
    /// scores.
    /// </summary>
    [Theory]
    [InlineData(0, 1), InlineData(-.42f, 0)]
    public void Only_a_landing_in_the_middle_is_cheered(float beside, int row)
    {
        var bullseye = new Bullseye
        {
            Jumper = jumper, Words = new(), Face = new(), Source = new(), Petals = new(static () => new("Petals"))
        };
        Scenes.Active.Add(new SceneObject("Bullseye", RectTransform.Fill()) { bullseye, bullseye.Face, bullseye.Source });
        Hold((jumper.Next!.Transform.Position.Z + beside - .5f) / 2);
        world.Step(65);
        Assert.Equal((1, row), (jumper.Score, bullseye.Row));
    }

    [Fact]
    public void Who_holds_too_long_begins_anew_and_who_lands_in_the_water_is_lost()
    {
        Input.Hands.Press(new(100, 100));
        // .5 + 284 * 2 / 60 is 9.97 of 10, just before the charge starts over; 48 steps later it
        // is back near 2.
        world.Step(284);
        Assert.InRange(jumper.Charge, .97f, 1.01f);
        world.Step(48);
        Assert.InRange(jumper.Charge, .15f, .25f);
        Input.Hands.Release();
        // The leap lasts 30 steps and the last chance 6 more, so at 33 he is down but not yet
        // lost.
        world.Step(33);
        Assert.Equal((false, false), (jumper.IsOnGround, death.ActiveSelf));
        world.Step(10);
        Assert.Equal((true, true, 0), (jumper.IsDead, death.ActiveSelf, jumper.Score));
    }

    [Fact]
    public void What_is_not_solid_is_the_end_even_on_the_way_to_a_good_landing()
    {
        float goal = jumper.Next!.Transform.Position.Z;
        var trap = Back(solid: false);
        trap.Transform.LocalPosition = new(0, 0, goal);
        // Takes the good platform away, so that the same jump meets only the trap.
        jumper.Next.Object.Destroy();
        Scenes.Active.Add(trap);
        Hold((goal - .5f) / 2);
        world.Step(60);
        Assert.Equal((true, true, 0), (jumper.IsDead, death.ActiveSelf, jumper.Score));
    }

    /// <summary>
    /// Part steps are dropped, and the two steps after the release let him take off before the
    /// caller looks.
    /// </summary>
    private void Hold(float seconds)
    {
        Input.Hands.Press(new(100, 100));
        world.Step((int)(seconds * 60));
        Input.Hands.Release();
        world.Step(2);
    }

    /// <summary>
    /// The top of the box lies at 0, where the feet stand, and its length of 1 makes the scale
    /// along z the real length.
    /// </summary>
    private static SceneObject Back(bool solid = true) => new("Back")
    {
        new Platform { Solid = solid }, new BoxCollider { IsTrigger = true, Size = new(1, .3f, 1), Centre = new(0, -.15f, 0) },
    };
}
