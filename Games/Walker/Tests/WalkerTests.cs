/*
 * Drives a walker made of bare scene objects through whole steps and reactions, without the real
 * scene. The constructor wires feet, hips, one leg body and an animator whose clips write their
 * names into a list, so tests can read what was shown. Time passes only through world.Step, at 60
 * frames a second, and each test first steps twice so that the walker has started and waits for a
 * tap.
 */
namespace Quandrel.Tests.Games.Walker;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Walker;
using Xunit;

public sealed class WalkerTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject left = Foot(-.1f), right = Foot(.1f), hips = new("Hips", new Vector3(0, .7f, 0));
    private readonly Body leg = new() { IsKinematic = true, UsesGravity = false };
    private readonly List<string> shown = [];
    private readonly WalkerCharacter walker;
    private int markers;

    public WalkerTests()
    {
        var body = new SceneObject("Body");
        var table = new StateTable().Add("Idle");
        // Each clip adds its name at its very start, then falls back to Idle, ready for the next
        // trigger.
        foreach (string name in (string[])["Suprised", "Pleased", "Die"]) table.AddTriggered(name,
            new Clip(name, .1f).Call<Transformer>(0, _ => shown.Add(name)), "Idle");
        var animator = new Animator(table);
        body.Add(animator);
        body.Add(new Transformer());
        walker = new()
        {
            _leftFoot = left.Transform, _rightFoot = right.Transform, _hips = hips.Transform, _stepRotationCurve = new((0, 0), (1, 1)),
            _characterRenderer = body.Transform,
            _stepMarker = new(() => new($"Marker {++markers}")), _stepMarkerCount = 3, _footColliderLeft = left.Find("Sole")!.Require<BoxCollider>(),
            _footColliderRight = right.Find("Sole")!.Require<BoxCollider>(), _lookAtTarget = new SceneObject("Look At").Transform,
            _animator = animator,
            _bodyDynamicBone = new() { Part = body.Transform },
        };
        // The right foot hangs under a leg with a body, as Slip expects when it climbs two levels
        // from the sole. The left has no such body, so only a slip on the right foot can push
        // anything.
        foreach (var one in (SceneObject[])[hips, walker._lookAtTarget.Object,
            new("Walker") { walker, body, left, new SceneObject("Leg") { leg, new BoxCollider { Enabled = false }, right } }]) Scenes.Active.Add(one);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Feet_go_in_turn_as_far_as_it_is_held_each_a_step_past_the_other()
    {
        world.Step(2);
        Assert.Equal((3, 3f), (markers, Scenes.FindObject("Marker 3")!.Transform.Position.Z));
        Step(61);
        Assert.Equal((1f, 0f), (right.Transform.Position.Z, left.Transform.Position.Z));
        // With the feet a full step apart the hips sink from .7 to .4. The tolerance is needed
        // because the swing measures the feet as they stood a frame earlier.
        Assert.Equal(.4f, hips.Transform.Position.Y, .02f);
        Assert.Equal(0, right.Transform.Position.Y, .001f);
        Step(30);
        Assert.Equal(1, left.Transform.Position.Z, .05f);        // half of the way to 2
    }

    [Fact]
    public void A_reaction_blocks_all_others_for_a_while_and_itself_for_longer()
    {
        world.Step(2);
        React(ReactionType.suprised);
        React(ReactionType.pleased);
        // Some 2.2 seconds after the first reaction the shared cooldown of 2 is over, but its own
        // of 5 is not. So the second "Suprised" is refused and "Pleased" gets through.
        world.Step(125);
        React(ReactionType.suprised);
        React(ReactionType.pleased);
        Assert.Equal(["Suprised", "Pleased"], shown);
    }

    [Fact]
    public void Who_steps_on_something_slippery_goes_limp_and_his_leg_shoots_forward_with_it()
    {
        var peel = new SceneObject("Peel", new Vector3(0, 0, 1))
        {
            new StepableItem { _reaction = ReactionType.slip }, new BoxCollider { IsTrigger = true, Size = new(1, .5f, .4f) },
        };
        Scenes.Active.Add(peel);
        world.Step(2);
        // The right foot lands at 1, in the middle of the peel; its collider is off during the
        // swing and comes on only as it is put down.
        Step(61);
        Assert.Equal((true, false), (walker.IsDead, leg.IsKinematic));
        // Outlasts the pause of .2 seconds and the 2 seconds of pushing.
        world.Step(140);
        Assert.Equal(2.5f, peel.Transform.Position.Z, .01f);
        Assert.True(leg.Velocity.Z > 50, $"{leg.Velocity}");
        Assert.Equal(0, walker._bodyDynamicBone.Weight);
        float before = left.Transform.Position.Z;
        // Another press must move nothing, since the walking loop ends once he is dead.
        Step(40);
        Assert.Equal(before, left.Transform.Position.Z);
    }

    private void React(ReactionType reaction)
    {
        walker.SteppedOnItem(reaction, 5, walker._footColliderLeft);
        world.Step(3);
    }

    /// <summary>
    /// Plays one step: holds for the given frames, lets go, then waits .35 seconds, just over the
    /// .3 a foot takes to settle, so the next press finds the other foot ready.
    /// </summary>
    private void Step(int frames)
    {
        Input.Hands.Press(new(100, 100));
        world.Step(frames);
        Input.Hands.Release();
        world.Step(21);
    }

    private static SceneObject Foot(float x) => new("Foot", new Vector3(x, 0, 0))
    {
        new SceneObject("Sole", tag: StepableItem.PLAYER_TAG) { new BoxCollider { IsTrigger = true, Size = new(.1f) } },
    };

    /// <summary>Hears the clips.</summary>
    private sealed class Transformer : Component;
}
