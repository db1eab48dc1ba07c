/*
 * Sets up homes with a given set of sections, puts the player in chosen places and measures
 * whether paying spots, the swing and the golden rings keep clear of one another. `Furnished`
 * writes the save of such a home; each test opens a `HomeVisit` on it, moves the character, lets
 * time pass and looks at the scene. Faults are gathered with their places and judged once at the
 * end, so a failing run names all the bad spots it met. The last word of a section list matters,
 * since it stands for the newest land.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Xunit;

/// <summary>New players lost all they had while they opened a chest, and never knew to what.</summary>
public sealed class BusyPlacesTests
{
    /// <summary>
    /// `Beside` is how far from a holder's position the player is put; `ApartAtLeast` is measured
    /// between the centres of two rings, not between their edges.
    /// </summary>
    private const float Beside = 1, ApartAtLeast = 2.6f;

    private static readonly string[] Busy = ["Chest", "Portal"];
    private static readonly (float X, float Z)[] Ways = [(0, -Beside), (-Beside, 0), (Beside, 0), (0, Beside)];

    /// <summary>In the order in which land can be had, with what comes with it; the chests of older land are open by then.</summary>
    [Theory]
    [InlineData("garden")]
    [InlineData("garden yard house")]
    [InlineData("garden yard house kitchen")]
    [InlineData("garden yard house kitchen bedroom")]
    [InlineData("garden yard house kitchen bedroom terrace")]
    [InlineData("garden yard house kitchen bedroom terrace orchard playroom")]
    [InlineData("garden yard house kitchen bedroom terrace orchard playroom bathroom")]
    [InlineData("garden yard house kitchen bedroom terrace orchard playroom bathroom court")]
    [InlineData("garden yard house kitchen bedroom terrace orchard playroom bathroom court camp playground lagoon")]
    public void Who_stands_beside_a_chest_or_the_portal_pays_for_no_land(string open)
    {
        using var visit = new HomeVisit(Furnished(open.Split(' ')), coins: 1000);
        var points = Scenes.FindAll<GridSectionDepositPoint>();
        Assert.NotEmpty(points);
        var faults = new List<string>();
        foreach (var holder in Scenes.FindAll<GridItemHolder>())
        {
            if (!Busy.Any(kind => holder.Object.Name.StartsWith(kind, StringComparison.Ordinal))) continue;
            foreach (var (x, z) in Ways)
            {
                var place = holder.Transform.Position + new Vector3(x, 0, z);
                // The player is set down, not walked, and the .6 seconds let the triggers notice
                // him before they are asked.
                visit.Character.Position = place;
                visit.Step(.6f);
                if (points.Exists(static point => point.IsPlayerInTrigger.CurrentValue)) faults.Add($"{holder.Object.Name} {place}");
            }
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Five people came for the orchard and found themselves on the swing.</summary>
    [Theory]
    [InlineData("garden yard")]
    [InlineData("garden yard house kitchen")]
    [InlineData("garden yard house kitchen bedroom")]
    [InlineData("garden yard house kitchen bedroom terrace orchard")]
    public void Who_stops_in_a_ring_is_taken_by_no_swing(string open)
    {
        using var visit = new HomeVisit(Furnished(open.Split(' ')), coins: 1000);
        // `Single` twice: the home must have exactly one swing with exactly one point on it, or
        // the test throws here. A new case therefore needs the section that brings the swing.
        var seat = Scenes.FindAll<GridItemHolder>().Single(static holder => holder.Object.Name.StartsWith("Swing", StringComparison.Ordinal))
            .Object.GetAllInChildren<CharacterInterActionPoint>().Single().Object.Require<Collider>();
        var (found, faults, rings) = (new Collider[32], new SortedSet<string>(), 0);
        for (int x = -3; x <= 3; x += 2)
            for (int z = 3; z <= 15; z += 2)
            {
                visit.Character.Position = new(x, 0, z);
                visit.Step(1);
                foreach (var ring in Scenes.FindAll<MeshRenderer>().Where(static shown => shown.Object.Name == "Ring"))
                {
                    var mark = ring.Object.Parent!.Transform;
                    // Only a ring under "Stand Here" at nine tenths of full scale or more is
                    // tested; any other is passed over and isn't counted in `rings`.
                    if (mark.Object.Name != "Stand Here" || mark.LocalScale.X < .9f) continue;
                    rings++;
                    int count = Physics.OverlapSphere(mark.Position + Vector3.UnitY / 2, .9f, found, Layers.Everything, triggers: true);
                    // The buffer is used again for each ring, so only its first `count` entries
                    // belong to this one; later entries may be left from earlier rings.
                    if (found.Take(count).Contains(seat)) faults.Add($"{mark.Position:0.0} from {x}, {z}");
                }
            }

        // At least ten rings must have been tested, else an empty list of faults would mean
        // nothing.
        Assert.True(rings > 9);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>In the bedroom the ring for 300 lay half under the one for 500, and the bubble over both told the wrong price.</summary>
    [Theory]
    [InlineData("garden yard house", -3, 17)]
    [InlineData("garden yard house kitchen", -11, 17)]
    [InlineData("garden yard house kitchen bedroom", -11, 17)]
    [InlineData("garden yard house kitchen bedroom", 5, 17)]
    [InlineData("garden yard house kitchen bedroom terrace", 5, 9)]
    [InlineData("garden yard house kitchen bedroom terrace orchard", -11, 9)]
    public void Two_rings_never_touch(string open, int left, int front)
    {
        using var visit = new HomeVisit(Furnished(open.Split(' ')), coins: 1000);
        var (faults, pairs) = (new SortedSet<string>(), 0);
        for (int x = left; x <= left + 6; x += 2)
            for (int z = front; z <= front + 6; z += 2)
            {
                visit.Character.Position = new(x, 0, z);
                visit.Step(1);
                var marks = Scenes.FindAll<MeshRenderer>().Where(static shown => shown.Object.Name == "Ring")
                    .Select(static ring => ring.Object.Parent!.Transform)
                    .Where(static mark => mark.Object.Name == "Stand Here" && mark.LocalScale.X > .9f).Select(static mark => mark.Position).ToList();
                // `other` stays below `i`, so each pair is measured once and no ring against
                // itself: three marks give three pairs, a lone mark none.
                for (int i = 0; i < marks.Count; i++)
                    for (int other = 0; other < i; other++, pairs++)
                        if (Vector3.Distance(marks[i], marks[other]) < ApartAtLeast)
                            faults.Add($"{marks[i]:0.0} and {marks[other]:0.0} from {x}, {z}");
            }

        Assert.True(pairs > 3);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// Returns the home save as JSON: the given sections unlocked, with their preset items at the X
    /// and Z of the section configs, all turned to index 2.
    /// </summary>
    private static string Furnished(string[] open)
    {
        // Serves only to load the configs; it is disposed before the caller's `HomeVisit` opens,
        // because the argument is evaluated first.
        using var world = new World();
        Content.RegisterAll(typeof(ItemsContent).Assembly);
        Content.RegisterAll(typeof(HomeContext).Assembly);
        using var sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs");
        var bought = sections.Result.Where(section => open.Contains(section.Id));
        // A "Chest Blue" stays only in the section named last. For "garden yard house" any in the
        // house is kept, and any in garden or yard is left out as already opened.
        var standing = bought.SelectMany(section => section.PresetItems.Where(thing => section.Id == open[^1] || !thing.Id.DoesValueEqual("Chest Blue")));
        // The Guid is counted up from 1, so no two things share one. The query is lazy: it runs
        // within the `return`, while the configs are still loaded.
        var things = standing.Select((thing, i) =>
            $$"""
            { "ItemId": "{{thing.Id.Value.GetOrElse("")}}", "Guid": "{{Convert.ToBase64String(new Guid(i + 1, 0, 0, new byte[8]).ToByteArray())}}",
              "Position": { "X": {{thing.Position.X}}, "Y": 0, "Z": {{thing.Position.Z}} }, "RotationIndex": 2 }
            """);
        string ids = string.Join(',', open.Select(static id => $"\"{id}\""));
        return $$"""{ "GridSaveState": { "UnlockedSectionIds": [{{ids}}], "GridItems": [{{string.Join(',', things)}}] } }""";
    }
}
