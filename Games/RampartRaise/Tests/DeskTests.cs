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

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void A_tap_moves_what_lies_still_and_nothing_that_falls()
    {
        Open(FollowersContent.SCENE);
        var things = FollowersEngine.Instance!.Liftables.FindAll(static thing => !thing.ConstructionPart && thing.LiftSlots.Count == 3);
        Liftable still = things[0], falling = things[1];
        falling.ReadyToLift = false;
        Assert.True(Tap(still));
        Assert.False(Tap(falling));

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
        foreach (var part in DeskScreen.Build(engine, "", static () => true, () => isBuilt)) Scenes.Active.Add(part);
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
        leader.Position = new(-3.25f, leader.Position.Y, .2f);
        world.Step(2);
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        Input.Hands.Move(stick - new Vector2(0, 200));
        world.Step(240);
        Assert.True(leader.Position.Z < -4, $"Stuck at {leader.Position}");
    }

    /// <summary>He ran against nothing there, well before the machine.</summary>
    [Fact]
    public void Who_walks_past_the_shredder_has_room_beside_it_and_is_not_hidden_by_it()
    {
        Open(FollowersContent.WALK);
        var leader = PlayerController.Instance!.Transform;
        var look = leader.Object.Find("Look")!.Transform;
        leader.Position = new(-.6f, leader.Position.Y, .2f);
        world.Step(2);
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        Input.Hands.Move(stick + new Vector2(0, 200));
        float left = 0;
        for (int i = 0; i < 90; i++)
        {
            world.Step();
            left = MathF.Min(left, look.Position.X);
        }

        Assert.True(leader.Position is { X: > -.8f, Z: > 3 }, $"Stuck at {leader.Position}");
        Assert.InRange(left, -1.4f, -1.1f);
    }

    [Fact]
    public void Who_runs_against_the_mug_calls_the_crowd_and_still_sees_what_it_comes_for()
    {
        Open(FollowersContent.WALK);
        var leader = PlayerController.Instance!.Transform;
        var mug = FollowersEngine.Instance!.Liftables.Find(static thing => thing.LiftSlots.Count == 12)!;
        leader.Position = mug.Transform.Position + new Vector3(.3f, leader.Position.Y, -1.9f);
        world.Step(2);
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        Input.Hands.Move(stick + new Vector2(0, 200));
        var look = mug.Model.Object.GetInChildren<MeshRenderer>()!;
        for (int i = 0; i < 90 && !mug.BeingLifted; i++)
        {
            world.Step();
            Assert.Equal(1, look.Opacity);
        }

        Assert.True(mug.IsCalledFor);
    }

    [Fact]
    public void Who_walks_away_from_us_turns_about_through_the_front_and_never_shows_his_back()
    {
        Open(FollowersContent.WALK);
        var neck = PlayerController.Instance!.Object.FindDeep("Neck")!.Transform;
        var stick = new Vector2(GameView.Width / 2, GameView.Height * .3f);
        Input.Hands.Press(stick);
        world.Step(2);
        foreach (var way in (Vector2[])[new(-80, 180), new(80, 180), new(-200, 20), new(200, 20)])
        {
            Input.Hands.Move(stick + way);
            for (int i = 0; i < 40; i++)
            {
                world.Step();
                var (face, us) = (neck.Forward with { Y = 0 }, -Stage.Current.Camera.Forward with { Y = 0 });
                Assert.True(Vector3.Dot(Vector3.Normalize(face), Vector3.Normalize(us)) > .3f, $"Turned away {i} frames after {way}");
            }
        }
    }

    [Fact]
    public void Who_stands_shoulder_to_shoulder_is_seen_beside_his_neighbour_and_not_in_him()
    {
        const float shoulders = .45f, cap = .7f;
        Open(FollowersContent.SCENE);
        var row = FollowersEngine.Instance!._followers[..3];
        for (int i = 0; i < row.Count; i++)
            (row[i]._agent.Enabled, row[i].Busy, row[i].Transform.Position) = (false, true, new(i * shoulders, 0, -2.8f));
        world.Step(120);
        for (int i = 1; i < row.Count; i++)
            Assert.InRange(Vector3.Distance(row[i]._animator.Transform.Position, row[i - 1]._animator.Transform.Position), cap, 2);
    }

    /// <summary>Wherever he stops, however many they are.</summary>
    [Fact]
    public void Nobody_who_follows_stops_between_us_and_whom_he_follows()
    {
        const float wide = .7f, near = .2f, far = 1.6f;
        Open(FollowersContent.WALK);
        var engine = FollowersEngine.Instance!;
        for (int i = 0; i < 25; i++)
        {
            var one = Crowd.Template.Create(new Vector3(i % 5 - 2, 0, -i / 5), Quaternion.Identity);
            one.Activate();
        }

        foreach (var place in (Vector3[])[new(-1.2f, 0, -.2f), new(1, 0, -2.5f), new(0, 0, -3.4f)])
        {
            engine.PlayerTransform!.Position = place;
            world.Step(360);
            foreach (var one in engine._followers)
            {
                var off = one._animator.Transform.Position - engine.PlayerTransform.Position;
                Assert.False(MathF.Abs(off.X) < wide && off.Z is < -near and > -far, $"Somebody stands {off} from him at {place}");
            }
        }
    }

    private void Open(string scene)
    {
        new FollowersContent().Register();
        var loading = Scenes.Load(scene);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(60);
    }
}
