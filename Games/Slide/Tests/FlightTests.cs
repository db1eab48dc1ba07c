namespace Quandrel.Tests.Games.Slide;

using System.Numerics;
using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;
using Xunit;

/// <summary>Flight after flight from everywhere on the flume, as people with slow hands would fly.</summary>
public sealed class FlightTests : IDisposable
{
    private const float DegreesAFrame = 3, Between = 5, Settled = 1.1f, BeforeLake = 70;

    private readonly FlumeFixture flume = new();
    private readonly List<string> lost = [];
    private int flights, sunken;

    private SlidePlayerController Player => flume.Player;

    public void Dispose() => flume.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    public void Who_begins_to_turn_late_still_lands_nine_times_of_ten(float late)
    {
        flume.Start();
        for (float from = 30; from < Flume.Way.Length - BeforeLake; from += Between)
        {
            if (ShortCut.Find(from, out int side) is null) continue;
            Put(from);
            if (Leave(side)) Fly(late, turns: true);
        }

        Assert.True(flights >= 20, $"Only {flights} flights");
        Assert.True(lost.Count <= flights / 10, $"{lost.Count} of {flights} flights, from {string.Join(", ", lost)}");
    }

    [Fact]
    public void Nobody_sinks_through_the_flume()
    {
        flume.Start();
        for (float from = 30; from < Flume.Way.Length - BeforeLake; from += Between)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Put(from);
                if (Leave(side)) Fly(0, turns: false);
            }

        Assert.True(flights >= 20, $"Only {flights} flights");
        Assert.True(sunken <= flights / 20, $"{sunken} of {flights} flights");
    }

    /// <summary>He flew on before nothing but trees.</summary>
    [Fact]
    public void Who_turns_away_from_the_flume_still_sees_it()
    {
        flume.Start();
        flume.LeaveFlume();
        var guide = Player.Object.Require<ShortCut>();
        Vector3 way = default;
        for (int i = 0; i < WorldClock.FramesPerSecond * .9f; i++)
        {
            way = Vector3.Normalize((guide.Goal - Player.Transform.Position) with { Y = 0 });
            Player.Transform.Rotation = Angles3.Look(-way);
            flume.World.Step();
        }

        var seen = -Vector3.Transform(Player.flyCamera.FollowOffset, Player.Transform.Rotation) with { Y = 0 };
        Assert.True(Player.flying);
        Assert.True(Vector3.Dot(Vector3.Normalize(seen), way) > .8f, $"{seen} for {way}");
    }

    /// <summary>A post stood before him, or the boards of the flume above the view.</summary>
    [Theory]
    [InlineData(.2f)]
    [InlineData(.35f)]
    [InlineData(.5f)]
    [InlineData(.65f)]
    public void Who_is_lost_among_the_leaves_is_seen_there(float share)
    {
        const float boards = 3;
        flume.Start();
        flume.LeaveFlume();
        flume.Step(1.1);
        var beside = Flume.Way.At(Flume.Way.Length * share);
        var at = beside.Place + beside.Right * 6;
        Player.Transform.Position = at with { Y = RedWood.Floor(at.X, at.Z) };
        flume.Step(1);
        var (subject, way) = (Player.flyCamera.Follow!.Position, Player.flyCamera.FollowOffset);
        Assert.True(RaceEnd.FromFlume(subject, subject + way) > boards, $"{RaceEnd.FromFlume(subject, subject + way)}");
    }

    /// <summary>A flume runs below some crowns; it would carry his empty leaf away, and the view with it.</summary>
    [Fact]
    public void Nothing_catches_the_place_of_who_is_lost()
    {
        flume.Start();
        flume.LeaveFlume();
        flume.Step(1.1);
        var leaf = Player.Transform;
        leaf.Position = leaf.Position with { Y = RedWood.Floor(leaf.Position.X, leaf.Position.Z) };
        flume.World.Step(2);
        Assert.True(Scenes.Find<RaceEnd>()!.Screen.ActiveSelf);
        leaf.Position = Flume.Way.At(Flume.Way.Length / 2).Place + new Vector3(0, .6f, 0);
        var seen = Player.flyCamera.Follow;
        flume.Step(2);
        Assert.Equal((true, false), (Player.flying, Player.follower.IsFollowing));
        Assert.Same(seen, Player.flyCamera.Follow);
    }

    /// <summary>Back into the flume, wherever he is.</summary>
    private void Put(float from)
    {
        if (Player.flying)
        {
            var back = Flume.Way.At(from).Place + new Vector3(0, .6f, 0);
            for (int i = 0; i < 90 && Player.flying; i++)
            {
                Player.Transform.Position = back;
                flume.World.Step();
            }
        }

        flume.Step(Settled);
        Player.follower.Percent = from / Flume.Way.Length;
        flume.World.Step(2);
    }

    private bool Leave(int side)
    {
        Input.Hands.Press(new(GameView.Width / 2, 300));
        for (int i = 0; i < 45 && !Player.flying; i++)
        {
            Input.Hands.Move(new(GameView.Width * (.5f + MathF.Min(.45f, i * .03f) * side), 300));
            flume.World.Step();
        }

        Input.Hands.Release();
        flume.World.Step();
        return Player.flying;
    }

    /// <summary>Straight ahead at first, then to where the arrow points.</summary>
    private void Fly(float late, bool turns)
    {
        flights++;
        double left = Player.follower.Percent * Flume.Way.Length;
        var guide = Player.Object.Require<ShortCut>();
        for (int frame = 0; Player.flying && Player.active; frame++)
        {
            var place = Player.Transform.Position;
            if (RedWood.Hides(place - Vector3.UnitY * .3f))
            {
                lost.Add($"{left:0}");
                return;
            }

            if (turns && frame > late * WorldClock.FramesPerSecond)
            {
                var way = guide.Goal - place;
                float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, error = Angles3.Difference(Player.Transform.Angles.Y, heading);
                if (new Vector2(way.X, way.Z).Length() > 4) Player.Transform.Rotate(new(0, Math.Clamp(error, -DegreesAFrame, DegreesAFrame), 0));
            }

            flume.World.Step();
            float sunk = place.Y - Player.Transform.Position.Y;
            if (Player.flying && Physics.Raycast(place, -Vector3.UnitY, out _, sunk, Player.layerMask)) sunken++;
        }
    }
}
