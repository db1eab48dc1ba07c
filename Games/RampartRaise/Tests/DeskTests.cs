/*
 * Plays the desk scenes as a player would, with a finger pressed, moved and released on the
 * screen, and checks where things and people end up. Open registers the content, loads a scene,
 * makes it the active one and lets it settle, so it has to come before FollowersEngine.Instance or
 * PlayerController.Instance is used. Each test has its own seeded world, and Dispose adds a last
 * check on the log to whatever the test itself asserts.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.RampartRaise.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

/// <summary>The desk as the player finds it.</summary>
public sealed class DeskTests : IDisposable
{
    private readonly World world = new() { Random = new(4) };

    /// <summary>
    /// A test whose own checks all pass still fails here if an error was logged on the way. The log
    /// belongs to the world, so it is read before that is disposed.
    /// </summary>
    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void A_tap_moves_what_lies_still_and_nothing_that_falls()
    {
        Open(FollowersContent.SCENE);
        // Two things of the same kind are wanted, three slots each and no building parts, so that
        // readiness is the only difference that counts.
        var things = FollowersEngine.Instance!.Liftables.FindAll(static thing => !thing.ConstructionPart && thing.LiftSlots.Count == 3);
        Liftable still = things[0], falling = things[1];
        falling.ReadyToLift = false;
        Assert.True(Tap(still));
        Assert.False(Tap(falling));

        // Presses on the point of the screen where the thing is seen, a little above its foot, and
        // tells whether it has moved at all eight steps later.
        bool Tap(Liftable thing)
        {
            var before = thing.Transform.Position;
            var seen = Stage.Current.ScreenPoint(before + new Vector3(0, .2f, 0));
            Input.Hands.Press(new(seen.X, seen.Y));
            world.Step(2);
            Input.Hands.Release();
            world.Step(6);
            return thing.Transform.Position != before;
        }
    }

    [Fact]
    public void The_hammer_is_put_away_once_the_house_stands()
    {
        bool isBuilt = false;
        var engine = new FollowersEngine { JoystickMode = true };
        // The screen asks through these functions each time, so changing the local isBuilt later
        // is enough to tell it that the house stands.
        foreach (var part in DeskScreen.Build(engine, "", static () => true, () => isBuilt, static () => 1)) Scenes.Active.Add(part);
        // Looked up once while the hammer is shown, and kept, so that it can still be asked after
        // it has been put away.
        var hammer = Scenes.Active.Roots.Select(static root => root.Find("Build")).First(static key => key != null)!;
        world.Step(60);
        Assert.True(hammer.ActiveSelf);
        isBuilt = true;
        world.Step(60);
        Assert.False(hammer.ActiveSelf);
    }

    [Fact]
    public void Who_walks_along_the_left_edge_gets_past_every_corner_of_it()
    {
        Open(FollowersContent.WALK);
        var leader = PlayerController.Instance!.Transform;
        // Close to the left edge, from where only the corners could stop him on his way down.
        leader.Position = new(-3.25f, leader.Position.Y, .2f);
        world.Step(2);
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        // The finger goes down in the lower part of the screen and is then drawn 200 downwards,
        // which sends him towards smaller z. From .2 he has to get below -4 in 240 steps.
        Input.Hands.Move(stick - new Vector2(0, 200));
        world.Step(240);
        Assert.True(leader.Position.Z < -4, $"Stuck at {leader.Position}");
    }

    /// <summary>He ran against nothing there, well before the machine.</summary>
    [Fact]
    public void Who_walks_past_the_shredder_has_room_beside_it()
    {
        Open(FollowersContent.WALK);
        var leader = PlayerController.Instance!.Transform;
        leader.Position = new(-.6f, leader.Position.Y, .2f);
        world.Step(2);
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        Input.Hands.Move(stick + new Vector2(0, 200));
        world.Step(90);
        // He starts at x -.6 and may be pushed aside by less than .2, so walking around the
        // machine in a wide bow does not count as having room.
        Assert.True(leader.Position is { X: > -.8f, Z: > 3 }, $"Stuck at {leader.Position}");
    }

    [Fact]
    public void Who_runs_against_the_mug_calls_the_crowd_and_still_sees_what_it_comes_for()
    {
        Open(FollowersContent.WALK);
        var leader = PlayerController.Instance!.Transform;
        // The mug is known by its twelve slots.
        var mug = FollowersEngine.Instance!.Liftables.Find(static thing => thing.LiftSlots.Count == 12)!;
        leader.Position = mug.Transform.Position + new Vector3(.3f, leader.Position.Y, -1.9f);
        world.Step(2);
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        Input.Hands.Move(stick + new Vector2(0, 200));
        var look = mug.Model.Object.GetInChildren<MeshRenderer>()!;
        // Opacity is checked after each step, as a mug that fades for a single step would be
        // missed at the end. The loop stops early once it is lifted.
        for (int i = 0; i < 90 && !mug.BeingLifted; i++)
        {
            world.Step();
            Assert.Equal(1, look.Opacity);
        }

        Assert.True(mug.IsCalledFor);
    }

    /// <summary>They strolled about with trifles that nobody could take, and threw each other up into the air.</summary>
    [Fact]
    public void Who_is_free_stands_where_he_was_left_and_has_nothing_in_his_hands()
    {
        Open(FollowersContent.SCENE);
        var engine = FollowersEngine.Instance!;
        // Otherwise the free ones could be sent for building parts and would rightly leave their
        // places.
        engine.CollectConstructionParts = false;
        world.Step(600);
        // Ten seconds to settle, then the places are noted, and ten more in which nobody may stray
        // by more than .05.
        var free = engine._availableFollowers.ToDictionary(static one => one, static one => one.Transform.Position);
        Assert.NotEmpty(free);
        world.Step(600);
        Assert.All(free, static one =>
        {
            Assert.InRange(Vector3.Distance(one.Value, one.Key.Transform.Position), 0, .05f);
            // The animated figure must be where its owner is, not only the owner where he was.
            Assert.InRange(Vector3.Distance(one.Key.Transform.Position, one.Key._animator.Transform.Position), 0, .01f);
        });
    }

    [Fact]
    public void All_who_are_free_come_after_the_player_on_foot()
    {
        Open(FollowersContent.WALK);
        var engine = FollowersEngine.Instance!;
        engine.CollectConstructionParts = false;
        // The two places are 3.42 apart, a little more than the 3.4 allowed, so whoever stayed
        // right at the first one fails at the second.
        foreach (var place in (Vector3[])[new(-1.2f, 0, -.2f), new(0, 0, -3.4f)])
        {
            engine.PlayerTransform!.Position = place;
            world.Step(360);
            Assert.All(engine._availableFollowers, one => Assert.InRange(Vector3.Distance(one.Transform.Position, place), 0, 3.4f));
        }
    }

    private void Open(string scene)
    {
        new FollowersContent().Register();
        var loading = Scenes.Load(scene);
        world.Step(2);
        // Two steps let the loading end before its result is taken; the 60 after that let the
        // scene run as the active one.
        Scenes.Active = loading.Result;
        world.Step(60);
    }
}
