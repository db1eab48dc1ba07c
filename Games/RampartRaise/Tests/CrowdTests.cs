/*
 * Tests how a crowd lifts, carries and delivers things, on small scenes built by hand. The helpers
 * at the end make followers, things, a shredder and a house, wire their fields and put them into
 * the scene; the fixture gives the world and the means to run it. A thing goes from being called
 * for, through the gathering of its lifters and the carrying, to a collector, after which its
 * lifters are free again. Tests therefore wait for a state with Until and seldom count steps.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;
using Xunit;

public sealed class CrowdTests : BattleFixture
{
    [Fact]
    public void The_nearest_go_the_last_one_lifts_and_the_shredder_pays_in_people()
    {
        var shredder = Shredder(new(0, 0, 12));
        var people = Enumerable.Range(0, 5).Select(static i => Follower(new(i * 2, 0, 0))).ToArray();
        // Three slots ask for three people. Those at x 4 and 6 are nearest to x 5; those at 2 and
        // 8 are equally far, and the one at 2 is expected to go.
        var thing = Thing(new(5, 0, 3), slots: 3, value: 4);
        var engine = Crowd(shredder);
        world.Step(2);
        thing.TryToLift();
        Assert.Equal([people[0], people[4]], engine._availableFollowers.OrderBy(static one => one.Transform.Position.X));
        // Being chosen is not yet lifting: the thing stays down until the last of the three is at
        // his slot.
        Assert.False(thing.BeingLifted);
        Until(() => thing.BeingLifted);
        Assert.Equal(3, thing.Lifters.Count);
        Until(() => engine._availableFollowers.Count == 5);
        // The value is paid in people: 5 there before and 4 for the thing make 9. Skipping the
        // first five then leaves the new ones, who must stand around the shredder, on the ground
        // and not inside it.
        Until(() => engine._followers.Count == 9);
        foreach (var follower in engine._followers.Skip(5))
        {
            Assert.InRange(Vector3.Distance(follower.Transform.Position, shredder.Transform.Position), 1.9f, 3.4f);
            Assert.Equal(0, follower.Transform.Position.Y);
        }
    }

    [Fact]
    public void Too_few_people_stay_where_they_are_until_there_are_enough()
    {
        var thing = Thing(Vector3.Zero, slots: 2);
        Follower(new(1, 0, 0));
        var engine = Crowd(Shredder(new(0, 0, 9)));
        world.Step(2);
        thing.TryToLift();
        // A call that cannot be filled must change nothing: the one follower stays free, and the
        // thing stays listed and ready for the next try.
        Assert.Equal((1, 1, true), (engine._availableFollowers.Count, engine.Liftables.Count, thing.ReadyToLift));
        // Whoever joins after the crowd has started is activated by hand; the first one was
        // counted without that.
        Follower(new(2, 0, 0)).Activate();
        thing.TryToLift();
        Until(() => thing.BeingLifted);
    }

    /// <summary>Players stood there, saw the crowd grow, and had to step away and come back.</summary>
    [Fact]
    public void What_the_player_touches_is_lifted_as_soon_as_there_are_enough()
    {
        var avatar = new SceneObject("Avatar", new Vector3(0, 0, -5), tag: "Player") { new SphereCollider { IsTrigger = true, Radius = .5f } };
        Scenes.Active.Add(avatar);
        var thing = Thing(Vector3.Zero, slots: 2);
        Follower(new(1, 0, 0));
        Crowd(Shredder(new(0, 0, 9)), avatar);
        Run(.2);
        // Moved onto the thing once and then left there, so what follows cannot come from a new
        // touch.
        avatar.Transform.Position = new(0, 0, .1f);
        Run(.5);
        // One follower for two slots is too few, and the touch alone must not mark the thing as
        // called for.
        Assert.False(thing.IsCalledFor);
        Follower(new(2, 0, 0)).Activate();
        Until(() => thing.BeingLifted);
    }

    [Fact]
    public void Building_parts_are_fetched_only_while_that_is_wanted_and_the_house_grows()
    {
        for (int i = 0; i < 2; i++) Thing(new(i, 0, 0), slots: 1, isPart: true);
        for (int i = 0; i < 2; i++) Follower(new(i, 0, 1));
        var house = House(new(0, 0, 7), slotsPerBlock: 2);
        Begin();
        var engine = Crowd(Shredder(new(0, 0, -9)));
        Run(2);
        // Two seconds with the switch untouched: both are still free, though parts and a building
        // site are there.
        Assert.Equal(2, engine._availableFollowers.Count);
        engine.CollectConstructionParts = true;
        for (int i = 0; i < 2; i++) engine.TryToCollectCostructionParts();      // the entry behind one that goes is passed over
        Until(() => house.Blocks.Count == 1);
        // Two parts fill the one block of two slots, both carriers are free again, and the index
        // points to the second place.
        Assert.Equal((2, 1), (engine._availableFollowers.Count, house._currentIndex));
    }

    [Fact]
    public void What_is_carried_follows_the_player_until_a_collector_wants_it()
    {
        var avatar = new SceneObject("Avatar", new Vector3(0, 0, -20), tag: "Player") { new SphereCollider { IsTrigger = true, Radius = .5f } };
        Scenes.Active.Add(avatar);
        var house = House(new(0, 0, 14), slotsPerBlock: 1);
        Begin();
        var shredder = Shredder(new(14, 0, 0));
        // No building part, so the house on the way has to refuse it and the shredder has to take
        // it.
        var thing = Thing(Vector3.Zero, slots: 1);
        Follower(new(0, 0, 1));
        var engine = Crowd(shredder, avatar);
        Run(.2);
        avatar.Transform.Position = new(0, 0, .1f);
        Until(() => thing.BeingLifted);
        Walk(new(0, 0, 14));
        Run(3);
        Assert.True(thing.BeingLifted);     // a building site takes no papers
        Walk(new(14, 0, 0));
        // The variable is not set again anywhere; it equals null because a destroyed component
        // compares so.
        Until(() => thing == null);
        Assert.Equal((0, 1), (house.Blocks.Count, engine._availableFollowers.Count));

        void Walk(Vector3 to)
        {
            // 400 steps of .05 reach 20 units. The longer walk here, from the house to the
            // shredder, is about 19.8, so a longer one needs more steps. Within .1 of the goal he
            // stands still, which also keeps a way of length zero from being normalized.
            for (int i = 0; i < 400; i++)
            {
                var way = to - avatar.Transform.Position;
                if (way.Length() > .1f) avatar.Transform.Position += Vector3.Normalize(way) * .05f;
                world.Step();
            }
        }
    }

    /// <summary>
    /// Steps until the condition holds, for 1800 steps at most, and then asserts it, so a wait that
    /// runs out fails the test. If it holds already, no step is taken.
    /// </summary>
    private void Until(Func<bool> condition)
    {
        for (int i = 0; i < 60 * 30 && !condition(); i++) world.Step();
        Assert.True(condition());
    }

    private static FollowersEngine Crowd(Collector shredder, SceneObject? avatar = null)
    {
        var engine = new FollowersEngine { Shredder = shredder };
        // Set before the engine enters the scene, so it starts out knowing its player. Without an
        // avatar these fields keep their defaults.
        if (avatar != null) (engine.JoystickMode, engine.PlayerTransform, engine.PlayerColliders) =
            (true, avatar.Transform, [avatar.Require<Collider>()]);
        return Put<FollowersEngine>(new("Crowd") { engine });
    }

    /// <summary>
    /// The reward is a recipe and not a person: each one paid out can be built fresh from it.
    /// </summary>
    private static Collector Shredder(Vector3 place) => Put<Collector>(new("Shredder", place)
    {
        new Collector { CollectionArea = new SceneObject("Area", place).Transform, RewardTemplate = new(static () => Person(default)) },
        new SphereCollider { IsTrigger = true, Radius = 1 },
    });

    private static Follower Follower(Vector3 place) => Put<Follower>(Person(place));

    /// <summary>
    /// Agent and animator are parts of the object and are also handed to the follower, and both
    /// must be the same instances, or he would steer a body that is not his.
    /// </summary>
    private static SceneObject Person(Vector3 place)
    {
        var (agent, animator) = (new WalkAgent(),
            new Animator(new StateTable().AddWhile("moving"), new StateTable().Add("Free").AddWhile("Carrying")));
        return new("Follower", place) { agent, animator, new Follower { _agent = agent, _animator = animator } };
    }

    /// <summary>
    /// The model hangs in the rotator and that in the content, the three levels the liftable is
    /// told of. The number of slots is the number of people it takes, so they must all be in the
    /// list before the thing goes into the scene.
    /// </summary>
    private static Liftable Thing(Vector3 place, int slots, int value = 1, bool isPart = false)
    {
        SceneObject model = new("Model"), rotator = new("Rotator") { model }, content = new("Content") { rotator };
        var agent = new WalkAgent { Enabled = false };
        var liftable = new Liftable
        {
            Value = value, ConstructionPart = isPart, Model = model.Transform, ModelRotator = rotator.Transform,
            _contentTransform = content.Transform, _agent = agent,
        };
        var thing = new SceneObject("Thing", place) { liftable, agent, content, new SphereCollider { IsTrigger = true } };
        for (int i = 0; i < slots; i++)
        {
            var slot = new SceneObject("Slot", new Vector3(i * .5f, 0, .5f));
            thing.Add(slot);
            liftable.LiftSlots.Add(slot.Transform);
        }

        return Put<Liftable>(thing);
    }

    /// <summary>
    /// A house of two blocks; slotsPerBlock says how many parts each one costs. The children of the
    /// plan give the places, while the plan itself is handed over as what is hidden in play.
    /// </summary>
    private static Construction House(Vector3 place, int slotsPerBlock)
    {
        var (grid, plan) = (new Quandrel.Shared.Village.CellGrid(), new SceneObject("Plan"));
        for (int i = 0; i < 2; i++) plan.Add(new SceneObject("Slot", new Vector3(i, 0, 0)));
        return Put<Construction>(new("House", place)
        {
            grid, plan,
            new Construction
            {
                _grid = grid, _hideOnPlay = plan, _constructionSlots = [.. plan.Children.Select(static slot => slot.Transform)],
                _blockTemplate = Block,
                _collectorTemplate = Site(slotsPerBlock), _activateOnStart = true,
            },
        });
    }
}
