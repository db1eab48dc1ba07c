/*
 * Checks the home's content against itself: preset things must fit on their sections, chests must
 * not repeat early presets, and the sections must be buyable in some order. The constructor
 * registers the content and loads the section configs, which the tests read without starting the
 * home. Cells turns a preset thing into the floor it covers, for the tests about room.
 */
namespace Quandrel.Tests.Games.Home;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.Content;
using Quandrel.Application.Experience;
using Quandrel.Application.Rewards;
using Quandrel.Application.Shop;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>What is sold must fit: things that overlap or stick out would make the cells below them useless for good.</summary>
public sealed class GroundPlanTests : IDisposable
{
    private readonly World world = new();
    private readonly IReadOnlyList<GridSectionConfig> sections;

    /// <summary>
    /// xUnit makes a new instance for each test, so the content is registered and loaded anew
    /// beside a world that Dispose ends.
    /// </summary>
    public GroundPlanTests()
    {
        Content.RegisterAll(typeof(ItemsContent).Assembly);
        Content.RegisterAll(typeof(HomeContext).Assembly);
        sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs").Result;
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void All_that_comes_with_a_section_has_room_on_it()
    {
        var faults = new List<string>();
        foreach (var section in sections)
        {
            // Holds the cells not yet covered. Remove fails both for a cell outside the section
            // and for one that an earlier thing has taken, so sticking out and overlapping are
            // caught alike.
            var free = section.GridPositions.ToHashSet();
            foreach (var thing in section.PresetItems)
                foreach (var cell in Cells(thing))
                    if (!free.Remove(cell)) faults.Add($"{section.Id}: {thing.Id.Value} at {thing.Position} finds {cell} taken");
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>A new player's first stand and the portal are moved there whatever else stands in the yard.</summary>
    [Fact]
    public void The_first_stand_and_the_portal_find_their_places_free()
    {
        var yard = sections.Single(static section => section.Id == "yard");
        var taken = yard.PresetItems.Where(static thing => thing.Id.Value.GetOrElse("") != "Portal Runner").SelectMany(Cells).ToHashSet();
        Assert.DoesNotContain(new GridPosition(4, 0, 29), taken);
        Assert.DoesNotContain(new GridPosition(5, 0, 30), taken);
        Assert.Equal(new GridPosition(-5, 0, 29), yard.PresetItems.Single(static thing => thing.Id.Value.GetOrElse("") == "Portal Runner").Position);
    }

    /// <summary>Whoever opens chests in his first hour would get twins of what he has just bought.</summary>
    [Fact]
    public void No_chest_brings_what_the_first_land_brings()
    {
        const int first = 4;
        // The four cheapest sections in soft currency, leaving out those that are open from the
        // start.
        var owned = sections.Where(static section => !section.IsAlwaysUnlocked)
            .OrderBy(static section => section.UnlockWithSoftCurrencyCost).Take(first)
            .SelectMany(static section => section.PresetItems).Select(static thing => thing.Id.Value.GetOrElse("")).Distinct().ToList();
        using var levels = Assets.Load<PlayerLevelConfigs>(PlayerLevelConfigsProvider.KEY);
        using var shop = Assets.Load<ShopConfig>(ShopConfigProvider.KEY);
        using var chests = Assets.LoadAll<ChestConfig>("Chest");
        // Chests come from three places: assets of their own, the player levels and the shop's
        // epic product.
        ChestConfig[] all = [.. chests.Result, levels.Result._chestConfig, shop.Result._epicChestProduct._chestConfig];
        var things = all.SelectMany(static chest => chest._rewardPools).SelectMany(static pool => pool._rewards)
            .Select(static reward => reward.Load().Result).OfType<ItemRewardConfig>().Select(static reward => reward._itemConfig.ToString()).ToList();
        // Without this an empty list of rewards would pass the next check unnoticed.
        Assert.True(things.Count > 40);
        Assert.Empty(things.Intersect(owned));
    }

    [Fact]
    public void Everything_can_be_bought_one_after_the_other_from_floor_that_is_open()
    {
        var open = sections.Where(static section => section.IsAlwaysUnlocked).ToList();
        // Buys one section per round until none is for sale. The loop ends because a bought
        // section is not offered again; the count after it shows whether requirements left some
        // out of reach.
        while (sections.FirstOrDefault(IsForSale) is { } next)
        {
            var floor = open.SelectMany(static section => section.GridPositions).ToHashSet();
            // A shared side is needed; touching at a corner is not enough.
            Assert.True(next.GridPositions.Any(cell => floor.Contains(cell with { X = cell.X - 1 }) || floor.Contains(cell with { X = cell.X + 1 })
                || floor.Contains(cell with { Z = cell.Z - 1 }) || floor.Contains(cell with { Z = cell.Z + 1 })), $"{next.Id} lies apart");
            Assert.DoesNotContain(next.GridPositions, floor.Contains);
            open.Add(next);
        }

        Assert.Equal(sections.Count, open.Count);

        // All is true for an empty list, so a section without requirements is for sale from the
        // first round.
        bool IsForSale(IGridSectionConfig section) =>
            !open.Contains(section) && section.AppearRequirementIds.All(id => open.Exists(other => other.Id == id));
        Assert.True(open.Count > 12);
    }

    /// <summary>
    /// Position is the corner with the lowest X and Z, also for a turned thing. With a size of 2 by
    /// 1, a thing at X 4, Z 7 covers X 4 and 5; if latitude aligned, it covers Z 7 and 8 instead.
    /// </summary>
    private static IEnumerable<GridPosition> Cells(IGridSectionPresetItemConfig thing)
    {
        using var configs = Assets.LoadAll<GridItemConfig>("GridItemConfig", thing.Id.Value.GetOrElse(""));
        var size = configs.Result[0].Size;
        if (thing.Rotation.IsLatitudeAligned()) size = size.SwapXZ();
        for (int x = 0; x < size.X; x++)
            for (int z = 0; z < size.Z; z++) yield return new(thing.Position.X + x, 0, thing.Position.Z + z);
    }
}
