/*
 * Sends the player over the rim at spot after spot along the flume and checks that he is caught
 * again, and that the camera and the arrow still serve him when he is not. The sweeping tests go
 * through Everywhere, which for each start calls Put to set him back on the flume, Leave to pull
 * him over the rim, and then the flight it was given. Fly adds to lost and sunken instead of
 * asserting, so one run reports all bad starts together. The other tests use the fixture's
 * LeaveFlume and then move or turn the player by hand.
 */
namespace Quandrel.Tests.Games.Slide;

using System.Numerics;
using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;
using Xunit;

/// <summary>Flight after flight from everywhere on the flume, as people with slow hands would fly.</summary>
public sealed class FlightTests : IDisposable
{
    /// <summary>
    /// Between and Pull are lengths along the flume, Settled is in seconds, and DegreesAFrame
    /// limits how fast Fly corrects the heading.
    /// </summary>
    private const float DegreesAFrame = 3, Between = 3, Pull = 4, Settled = 1.1f;

    private readonly FlumeFixture flume = new();
    private readonly List<string> lost = [];
    /// <summary>
    /// Counts frames in which he passed through something, not flights, so one bad flight can add
    /// several.
    /// </summary>
    private int sunken;

    private SlidePlayerController Player => flume.Player;

    public void Dispose() => flume.Dispose();

    /// <summary>The finger that has pulled him over the rim still turns him a little.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void Who_leaves_the_flume_at_an_arrow_just_flies_on_and_is_caught(float degrees)
    {
        flume.Start();
        // A late of 0 switches steering off in Fly, so after the first turn he keeps his heading.
        // Multiplying by Side makes the turn mirror itself for exits on the other side.
        Everywhere(exit => Fly(exit.Side * degrees, 0));
        Assert.True(lost.Count + sunken == 0, $"Lost from {string.Join(", ", lost)}; sunk through it: {sunken}");
    }

    [Fact]
    public void Who_has_turned_away_still_lands_if_he_follows_the_arrow()
    {
        int flights = 0;
        flume.Start();
        Everywhere(exit =>
        {
            flights++;
            Fly(exit.Side * -45, .6f);
        });
        // Integer division rounds the allowance down: 40 flights may lose 5, and 7 flights may
        // lose none.
        Assert.True(lost.Count <= flights / 8, $"{lost.Count} of {flights} flights, from {string.Join(", ", lost)}");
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
            // The goal is read anew each frame because both he and it may have moved; he is then
            // turned exactly away from it.
            Player.Transform.Rotation = Angles3.Look(-way);
            flume.World.Step();
        }

        // The offset leads from the player to the camera in his own space, so it is rotated into
        // the world and negated to get the direction of view, flattened to compare with way.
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

    private void Everywhere(Action<Flume.Exit> fly)
    {
        // The end of each exit is cut by Pull, since he slides on while the finger pulls. An exit
        // from 10 to 20 is tried at 10 and 13; 16 is already out.
        foreach (var exit in Flume.Exits)
            for (float from = exit.From; from < exit.To - Pull; from += Between)
            {
                Put(from);
                Assert.True(Leave(exit.Side), $"The rim holds him at {from}");
                fly(exit);
            }
    }

    /// <summary>Back into the flume, wherever he is.</summary>
    private void Put(float from)
    {
        if (Player.flying)
        {
            var back = Flume.Way.At(from).Place + new Vector3(0, .6f, 0);
            // The position is set again before every frame so that he cannot fall away while the
            // flume gets its chance to catch him. The limit of 90 frames keeps this from hanging
            // if it never does.
            for (int i = 0; i < 90 && Player.flying; i++)
            {
                Player.Transform.Position = back;
                flume.World.Step();
            }
        }

        // A landing takes time to finish, so it is given that before Percent is changed under him.
        flume.Step(Settled);
        Player.follower.Percent = from / Flume.Way.Length;
        flume.World.Step(2);
    }

    /// <summary>
    /// The finger starts in the middle and moves 3% of the width a frame towards side, stopping at
    /// 45% after 15 frames, so it stays on the screen. Returns whether he left within 45 frames.
    /// </summary>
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

    /// <param name="degrees">So far he turns at once.</param>
    /// <param name="late">After so many seconds he begins to follow the arrow, wherever there is one.</param>
    private void Fly(float degrees, float late)
    {
        // Read before the flight, as landing changes Percent; it names the start in the failure
        // message.
        double left = Player.follower.Percent * Flume.Way.Length;
        var guide = Player.Object.Require<ShortCut>();
        Player.Transform.Rotate(new(0, degrees, 0));
        // Ends when he lands, is no longer active, or drops into the leaves, which alone counts as
        // lost.
        for (int frame = 0; Player.flying && Player.active; frame++)
        {
            var place = Player.Transform.Position;
            if (RedWood.Hides(place - Vector3.UnitY * .3f))
            {
                lost.Add($"{left:0}");
                return;
            }

            if (late > 0 && guide.AsksToTurn && frame > late * WorldClock.FramesPerSecond)
            {
                var way = guide.Goal - place;
                // Atan2 with X first gives the angle around Y measured from +Z, so a goal straight
                // along +X is at 90 degrees. The error is worked off in steps of at most 3: for a
                // still goal 10 degrees take 3, 3, 3 and 1.
                float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, error = Angles3.Difference(Player.Transform.Angles.Y, heading);
                Player.Transform.Rotate(new(0, Math.Clamp(error, -DegreesAFrame, DegreesAFrame), 0));
            }

            flume.World.Step();
            float sunk = place.Y - Player.Transform.Position.Y;
            // The ray covers just the height lost in this frame, from where he was before it. A
            // hit while he still flies means that he went through a surface that should have
            // stopped him.
            if (Player.flying && Physics.Raycast(place, -Vector3.UnitY, out _, sunk, Player.layerMask)) sunken++;
        }
    }
}
