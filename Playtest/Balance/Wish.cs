namespace Quandrel.Playtest;

using Quandrel.GameHub.House;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Something that is bought once, by whoever has the level for it and what comes before it.</summary>
internal sealed record Wish(string Name, int Price, int Level = 1, int Experience = 0, bool BringsChestSlot = false, params string[] After)
{
    public const string Land = "Home: ", Room = "Hub: room ";
    private const int ExperienceForRoom = 20;

    /// <summary>All land of the home and all rooms of the hub, from what the game itself reads.</summary>
    public static List<Wish> FindAll(int experienceForLand)
    {
        var wishes = new List<Wish>();
        using var sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs");
        foreach (var section in sections.Result)
        {
            if (section._isAlwaysUnlocked) continue;
            bool bringsSlot = section._presetItems?.Exists(static item => item?._id == "Chest Slot") == true;
            wishes.Add(new(Land + section._id, section._unlockWithSoftCurrencyCost, 1, experienceForLand, bringsSlot, [.. (section._appearRequirementIds ?? []).Where(static id => id != "start").Select(static id => Land + id)]));
        }

        using var house = Assets.Load<HouseConfig>("GameHub/HouseConfig");
        var rooms = house.Result.Rooms;
        for (int i = 0; i < rooms.Count; i++)
            wishes.Add(new($"{Room}{i + 1}", rooms[i].UnlockCost, rooms[i].RequiredPlayerLevel, ExperienceForRoom, false, i == 0 ? [] : [$"{Room}{i}"]));
        return wishes;
    }
}
