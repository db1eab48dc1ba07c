/*
 * Checks the tracks first as pure geometry and then as they stand in a loaded scene, with their
 * hoops and rows of obstacles. All gives the theories the world and track index of each entry in
 * Tracks.All, so a new track is tested as soon as it is listed. The last test needs no track and
 * builds its rows by hand.
 */
namespace Quandrel.Tests.Games.SplashChute;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.SplashChute;
using Quandrel.SplashChute.Content;
using Xunit;

public sealed class TrackTests
{
    /// <summary>
    /// Pairs each world's index with the index of each of its tracks: worlds of two and one tracks
    /// give (0, 0), (0, 1) and (1, 0).
    /// </summary>
    public static TheoryData<int, int> All => [.. Tracks.All.SelectMany(static (world, w) => world.Select((_, t) => (w, t)))];

    /// <summary>What the pool, the start and a glider's way count on.</summary>
    [Theory]
    [MemberData(nameof(All))]
    public void Every_track_ends_over_the_pool_and_never_meets_itself(int world, int track)
    {
        var chute = Tracks.All[world][track].Chute;
        ChuteFrame start = chute.At(0), end = chute.At(chute.Length);
        Assert.True(Vector3.Distance(end.Place, Course.Goal) < .1f, $"It ends at {end.Place}");
        // For a direction of length 1, a Z above .98 is within about 11 degrees of the Z axis.
        Assert.True(start.Forward.Z > .98f && end.Forward.Z > .98f, $"It looks along {start.Forward} and {end.Forward}");
        Assert.InRange(chute.Length, 1200, 2000);
        for (float s = 0; s < chute.Length; s += 4)
        {
            var here = chute.At(s).Place;
            Assert.InRange(MathF.Abs(chute.Bend(s)), 0, .45f);      // no bend is tighter than the chute is wide
            // Starts 40 units on, because places close together along the track are also close in
            // space and would pass for a crossing.
            for (float t = s + 40; t < chute.Length; t += 4)
            {
                var there = chute.At(t).Place;
                // Seen from above, two stretches overlap when their middles are nearer than one
                // full width and 1 to spare. That is allowed where more than 7 units of height lie
                // between them.
                if (Vector2.Distance(new(here.X, here.Z), new(there.X, there.Z)) < 2 * Chute.HalfWidth + 1)
                    Assert.True(MathF.Abs(here.Y - there.Y) > 7, $"It meets itself at {s:0} and {t:0}, {here} and {there}");
            }
        }
    }

    /// <summary>Whoever rides high up the wall of a bend is never hidden by the foot of a hoop.</summary>
    [Theory]
    [MemberData(nameof(All))]
    public void The_eye_goes_through_every_hoop_wherever_the_racer_slides(int world, int track)
    {
        const float above = 6.1f, behind = 9.4f, room = 1;
        using var chute = new ChuteFixture(world, track);
        var way = Tracks.All[world][track].Chute;
        var hoops = Scenes.FindAll<SlideTrack>().Single().Object.Children.Where(static part => part.Name == "Hoop").ToList();
        Assert.InRange(hoops.Count, 3, 30);
        foreach (var hoop in hoops)
        {
            float at = way.Way.Nearest(hoop.Transform.Position) * way.Length;
            // The racer is put as far beyond the hoop as the eye hangs behind him, so the eye is
            // about level with the hoop.
            var racer = way.Way.At((at + behind) / way.Length);
            // Three places are tried: the left edge, the middle and the right edge.
            for (float aside = -Chute.HalfWidth; aside <= Chute.HalfWidth; aside += Chute.HalfWidth)
            {
                // Forward without its slope, so that the eye's distance is measured level however
                // steep the track is.
                var flat = Vector3.Normalize(Vector3.Transform(Vector3.UnitZ, racer.Rotation) with { Y = 0 });
                var eye = racer.Position + Vector3.Transform(new(aside * .82f, 0, 0), racer.Rotation) - flat * behind + new Vector3(0, above, 0);
                var seen = hoop.Transform.ToLocal(eye);
                // In the hoop's own space X is the distance to the side. The eye has to keep 1
                // unit away from a foot that stands 2.6 beyond the half width.
                Assert.InRange(MathF.Abs(seen.X), 0, Chute.HalfWidth + 2.6f - room);
            }
        }
    }

    [Fact]
    public void No_race_has_to_be_like_the_one_before()
    {
        var seen = new HashSet<string>();
        for (int seed = 0; seed < 6; seed++)
        {
            using var chute = new ChuteFixture(seed: seed);
            // Describes a race by the sideways place of the first filled slot in each row. Six
            // seeds must give at least two different descriptions; some may coincide.
            seen.Add(string.Join(' ', Scenes.FindAll<SlideObject>().Select(
                static row => Array.Find(row.ObjectSlots, static slot => slot.SlotObject != null)!.Transform.LocalPosition.X)));
        }

        Assert.InRange(seen.Count, 2, 6);
    }

    /// <summary>
    /// Three filled slots become one or two, and the last slot is never the one that is picked: it
    /// is neither the one kept, 0,0,1, nor the one emptied, 1,1,0. Twenty seeds have to show both
    /// other outcomes and nothing else.
    /// </summary>
    [Theory]
    [InlineData(true, false, "1,0,0 0,1,0")]
    [InlineData(false, true, "0,1,1 1,0,1")]
    public void A_row_keeps_or_loses_one_but_never_the_last(bool keeps, bool removes, string expected)
    {
        using var world = new World();
        var seen = new SortedSet<string>();
        for (int seed = 0; seed < 20; seed++)
        {
            // Set before the row exists, as the choice is drawn from it once the world steps.
            world.Random = new(seed);
            SlideObjectSlot[] slots = [Slot(), Slot(), Slot()];
            var row = new SlideObject
            {
                _splineProjector = new(), ObjectSlots = slots, _useOneRandomObject = keeps, _removeOneRandomObject = removes,
            };
            Scenes.Active.Add(new SceneObject("Row") { row });
            world.Step();
            // The set drops repeats and sorts, so it can be compared with the sorted expectation.
            seen.Add(string.Join(",", slots.Select(static slot => slot.SlotObject == null ? 0 : 1)));
            Assert.Same(slots.First(static slot => slot.SlotObject == null), row.GetFreeSlot());
        }

        Assert.Equal(expected.Split(' ').Order(), seen);
        Assert.Empty(world.Log.Entries);

        static SlideObjectSlot Slot()
        {
            var slot = new SlideObjectSlot { SlotObject = new("Thing") };
            // Gives the slot and its thing a common parent; the slot's own reference is all the
            // test needs, so the parent is not kept.
            _ = new SceneObject("Slot") { slot, slot.SlotObject };
            return slot;
        }
    }
}
