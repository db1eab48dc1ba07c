namespace Quandrel.Playtest;

using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Something that is bought once, by whoever has the level for it and what comes before it.</summary>
/// <param name="Experience">Comes when it is built.</param>
/// <param name="Minutes">How long that takes.</param>
/// <param name="ChestSlots">Places for chests that come with it.</param>
/// <param name="Chests">Those that lie there to be opened at once.</param>
internal sealed record Wish(string Name, int Price, int Level, int Experience, double Minutes, int ChestSlots, int Chests, params string[] After)
{
    public const string Land = "Home: ", Room = "Hub: room ";

    /// <summary>All land of the home and all rooms of the hub, from what the game itself reads.</summary>
    public static List<Wish> FindAll(int experienceForLand)
    {
        var wishes = new List<Wish>();
        using var sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs");
        foreach (var section in sections.Result)
        {
            if (section._isAlwaysUnlocked) continue;
            int Count(string thing) => section._presetItems?.Count(item => item?._id == thing) ?? 0;
            wishes.Add(new(Land + section._id, section._unlockWithSoftCurrencyCost, 1, experienceForLand, 0, Count("Chest Slot"), Count("Chest Blue"),
                [.. (section._appearRequirementIds ?? []).Where(static id => id != "start").Select(static id => Land + id)]));
        }

        using var house = Assets.Load<HouseConfig>("GameHub/HouseConfig");
        var rooms = house.Result.Rooms;
        for (int i = 0; i < rooms.Count; i++)
            wishes.Add(new($"{Room}{i + 1}", rooms[i].UnlockCost, rooms[i].RequiredPlayerLevel, GameRoomController.ExperienceForRoom,
                rooms[i].UnlockDuration.TotalMinutes, 0, 0,
                i == 0 ? [] : [$"{Room}{i}"]));
        return wishes;
    }
}
