/*
 * Plays the levels that really ship, loaded from SomerHopContent, to show that they can be won.
 * Some tests play as a person would, with Hopper or with taps timed by what is seen ahead; one
 * searches the landing places by raycasts without a single jump; the last two look at the feet
 * after a double flip and at the keys after a fall. Each loads its scene as a task, steps the
 * world until it is there, and makes it active before asking for Hopper.Rules.
 */
namespace Quandrel.Tests.Games.SomerHop;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.SomerHop;
using Quandrel.SomerHop.Content;
using Xunit;

public sealed class LevelTests : IDisposable
{
    /// <summary>
    /// The fixed seed makes each run meet the same chances.
    /// </summary>
    private readonly World world = new() { Random = new(5) };

    public LevelTests()
    {
        GameView.Resize(540, 960);
        Content.RegisterAll(typeof(SomerHopContent).Assembly);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    /// <summary>All of them, and once more those that have two ways.</summary>
    public static TheoryData<int, bool> Levels => new(Enumerable.Range(0, HopLevel.All.Length).SelectMany(static level =>
        Array.Exists(HopLevel.All[level].Stops, static stop => stop.IsAside) ? new[] { (level, false), (level, true) } : [(level, false)]));

    public static TheoryData<int> Lanes => [.. Enumerable.Range(0, HopLevel.All.Length)];

    /// <summary>Where there is nothing to wait for.</summary>
    public static TheoryData<int> StillLanes => [.. Enumerable.Range(0, HopLevel.All.Length)
        .Where(static level => HopLevel.All[level].Jumps == 2 && Array.TrueForAll(HopLevel.All[level].Stops, static stop => stop.IsStill))];

    [Theory, MemberData(nameof(Levels))]
    public void Every_lake_can_be_crossed(int level, bool isBold)
    {
        var loading = Scenes.Load(SomerHopContent.SceneOf(level));
        world.Step(5);
        Assert.True(loading.IsCompletedSuccessfully);
        Scenes.Active = loading.Result;
        // The crossing only gets on while the world is stepped, hence the loop below. GetResult
        // then also throws whatever went wrong on the way.
        var crossing = Hopper.Cross(new(default, []), isBold: isBold);
        while (!crossing.IsCompleted) world.Step();
        int hops = crossing.GetAwaiter().GetResult();
        Assert.True(Hopper.Rules._levelCompleteUI.Object.IsActive, $"fell after {hops} hops, at {Hopper.Rules._player.Position.X:0.0}");
    }

    /// <summary>A newcomer sees a ring turn green, and taps a third of a second later. Some fell at the same seat again and again.</summary>
    [Fact]
    public void Who_needs_a_moment_learns_to_flip_again_in_the_air()
    {
        const int moment = 20, rest = 30;
        var loading = Scenes.Load(SomerHopContent.SceneOf(1));
        world.Step(5);
        Scenes.Active = loading.Result;
        var rules = Hopper.Rules;
        int green = 0, still = 0, learned = 0;
        bool needsSecond = false;
        for (int i = 0; i < 60 * 90 && learned < 2 && !rules.GameOver; i++)
        {
            // The ray finds the floor too, and that is no seat.
            bool isGreen = rules.FindLanding(out var hit) && hit.Object.Layer != Layers.Ground;
            green = isGreen ? green + 1 : 0;
            still = rules.CurrentJumpCount == 0 ? still + 1 : 0;
            // The first frame after a landing. needsSecond still tells of the seat he left, so
            // this counts a gap that took two flips.
            if (still == 1 && needsSecond) learned++;
            // Settled anew while he rests: if one jump leads nowhere from here, he has to flip
            // again in the air.
            if (still > rest) needsSecond = !isGreen;
            // He leaves after half a second whether it is green or not. In the air he taps only if
            // he needs to, and only in the 20th green frame in a row.
            if (still > rest || rules.CurrentJumpCount == 1 && needsSecond && green == moment) Tap();
            else world.Step();
        }

        Assert.Equal((2, false), (learned, rules.GameOver));
    }

    /// <summary>
    /// As a hand does, .4 s later: on green; and on yellow where nothing comes to wait for, or what he stands on goes down. In the air he waits a
    /// little longer on yellow, to get as far as he can.
    /// </summary>
    [Theory, MemberData(nameof(Lanes))]
    public void Whoever_does_what_the_ring_says_gets_across(int level)
    {
        // In frames, 60 to the second: 200 are 3.3 s, 24 are .4 s and 32 are .53 s.
        const int patience = 200, longest = 60 * 180, moment = 24, late = moment + 8;
        var loading = Scenes.Load(SomerHopContent.SceneOf(level));
        world.Step(60);
        Scenes.Active = loading.Result;
        var (rules, ring, seats) = (Hopper.Rules, Scenes.FindObject("Mark")!.Require<MeshRenderer>(), Scenes.FindAll<Seat>());
        var seen = (ring.Colour, rules.CurrentJumpCount);
        for (int still = 0, frame = 0; !rules.GameOver && frame < longest; world.Step(), frame++)
        {
            var now = (ring.Colour, Jumps: rules.CurrentJumpCount);
            // Starts again whenever the colour or the number of jumps changes. The taps below ask
            // for an exact count, so one unchanged spell gets one tap at most.
            still = now == seen ? still + 1 : 0;
            seen = now;
            // The nearest seat along x stands for the one he is on.
            var under = seats.MinBy(seat => MathF.Abs(seat.Transform.Position.X - rules._player.Position.X))!;
            bool sinks = rules._lavaLevel || under.Stop.Dive > 0;
            // On yellow he waits 32 frames in the air, 24 on a seat that goes down, and 200 on one
            // that stays, in case green still comes.
            if (still == moment && now.Colour == Palette.Leaf
                || now.Colour == Palette.Yellow && still == (now.Jumps > 0 ? late : sinks ? moment : patience)) Tap();
        }

        Assert.True(rules._levelCompleteUI.Object.IsActive, $"fell or waits at {rules._player.Position.X:0.0}");
    }

    /// <summary>However early or late in the green he taps: a fall follows from the tap that was wrong, not from the one before.</summary>
    [Theory, MemberData(nameof(StillLanes))]
    public void No_tap_on_green_ends_where_nothing_helps(int level)
    {
        const float step = .05f, latest = 1.85f, edge = .2f;
        var loading = Scenes.Load(SomerHopContent.SceneOf(level));
        world.Step(5);
        Scenes.Active = loading.Result;
        float hop = Hopper.Rules._jumpDistance, shore = Scenes.Find<SomerHopEndLevelTrigger>()!.Transform.Position.X;
        // Places are whole steps of .05, so that the set knows them again: 2.15 is 43. Without it
        // the queue would take up the same place many times.
        HashSet<int> places = [0];
        for (var ahead = new Queue<int>(places); ahead.TryDequeue(out int place);)
        {
            float x = place * step;
            if (x > shore - 1) continue;
            List<float> ways = Carries(x + hop) ? [x + hop] : [];
            // Only runs where a single jump finds no seat: with one found, the condition fails at
            // once. Otherwise it tries the second flip after each .05 of the first, up to 1.85,
            // and one tapped after .5 lands at x + hop + .5.
            for (float more = step; ways.Count == 0 || more > step; more += step)
            {
                if (more > latest) break;
                // The seat has to reach .2 further as well, so a way that ends right at an edge
                // doesn't count.
                if (Carries(x + hop + more) && Carries(x + hop + more + edge)) ways.Add(x + hop + more);
            }

            Assert.True(ways.Count > 0, $"Nothing leads on from {x:0.00}.");
            foreach (float way in ways)
                if (places.Add((int)MathF.Round(way / step))) ahead.Enqueue((int)MathF.Round(way / step));
        }

        // One look at each place is enough, because the seats of these levels stand still.
        static bool Carries(float x) => Physics.Raycast(new(x, 9, 0), -Vector3.UnitY, out var hit) && hit.Object.Layer != Layers.Ground;
    }

    /// <summary>His body lies on its side then: a second flip begins wherever the first one has come to.</summary>
    [Theory, InlineData(8), InlineData(40)]
    public void Who_flips_twice_is_seen_to_land_on_his_feet(int framesBetween)
    {
        var loading = Scenes.Load(SomerHopContent.SceneOf(2));
        world.Step(5);
        Scenes.Active = loading.Result;
        var rules = Hopper.Rules;
        for (int flip = 1; flip <= 2; flip++)
        {
            Input.Hands.Press(new(270, 500));
            world.Step();
            Input.Hands.Release();
            world.Step(framesBetween - 1);
        }

        while (rules.CurrentJumpCount > 0) world.Step();
        // Straightening takes 12 frames, so the body may still be tilted after five. That is why
        // the Feet are measured.
        world.Step(5);
        Assert.False(rules.GameOver);
        Assert.InRange(rules._player.Object.Find("Feet")!.Transform.Up.Y, .9f, 1.01f);
    }

    [Fact]
    public void Whoever_goes_on_tapping_after_a_fall_presses_no_key()
    {
        var loading = Scenes.Load(SomerHopContent.SceneOf(1));
        world.Step(5);
        Scenes.Active = loading.Result;
        Hopper.Rules.OnPlayerLand(new("Sea"), floor: true);
        var keys = Hopper.Rules._failUI.Object.Require<EndScreen>()._keys.Object;
        // Ten taps of 16 frames each, 2.7 s in all, and the keys have to stay hidden throughout.
        // They come within 1.5 s once he stops.
        for (int i = 0; i < 10; i++)
        {
            Input.Hands.Press(new(270, 500));
            world.Step(4);
            Input.Hands.Release();
            world.Step(12);
            Assert.False(keys.IsActive);
        }

        world.Step(90);
        Assert.True(keys.IsActive);
    }

    private void Tap()
    {
        Input.Hands.Press(new(270, 500));
        world.Step();
        Input.Hands.Release();
        world.Step();
    }
}
