/*
 * Works out from the grid which hallways exist and which walls each section gets. UpdateLayout is
 * the way in: it settles the hallways, derives the walls from them and then raises LayoutUpdated.
 * Rooms are only read here; their own state decides whether they are accessible. Rows and HasWayTo
 * report the result of the last update.
 */
namespace Quandrel.GameHub.House;

using Quandrel.Runtime;

/// <summary>Hallways grow towards rooms that can be entered, and walls stand where nobody shall pass.</summary>
public sealed partial class HouseBehaviour : Component
{
    private IEnumerable<IHouseSection> AllSections => _rooms.Concat<IHouseSection>(_hallways);

    /// <summary>In whichever order they were bought.</summary>
    public int BuiltRooms
    {
        get
        {
            int built = 0;
            foreach (var room in _rooms)
                if (room.IsAccessible) built++;
            return built;
        }
    }

    private IEnumerable<IHouseSection> AllBuiltSections => AllSections.Where(static section => section.IsAccessible);

    /// <summary>Rows that the hallway leads past.</summary>
    public int Rows
    {
        get
        {
            int rows = 0;
            // Built hallways at Z 0 and 2 give 3 rows, as the farthest one counts and gaps do not.
            // Without a built hallway the result is 0.
            foreach (var hallway in _hallways)
                if (hallway.IsAccessible) rows = Math.Max(rows, hallway.Coordinates.Z + 1);
            return rows;
        }
    }

    public bool HasWayTo(int row)
    {
        foreach (var hallway in _hallways)
            if (hallway.IsAccessible && hallway.Coordinates.Z == row) return true;
        return false;
    }

    public void UpdateLayout(IHouseState houseState)
    {
        // Hallways go first, because the walls depend on which sections are accessible.
        UpdateHallways();
        UpdateWalls(houseState);
        LayoutUpdated?.Invoke();
    }

    /// <summary>A hallway without rooms is always there. One beside closed rooms is there only if it touches one that is needed.</summary>
    private void UpdateHallways()
    {
        foreach (var hallway in _hallways)
        {
            var rooms = _rooms.Where(room => room.IsLeftNeighborTo(hallway) || room.IsRightNeighborTo(hallway)).ToList();
            hallway.SetBuiltState(rooms.Count == 0 || rooms.Exists(static room => room.IsAccessible));
        }

        // The list is fixed before the second pass, so the house grows by one step only. With A
        // built and B and C behind it in a line, B is added but C is not.
        var built = _hallways.FindAll(static hallway => hallway.IsAccessible);
        foreach (var hallway in _hallways)
            if (!hallway.IsAccessible && built.Exists(other => IsNeighbor(other, hallway))) hallway.SetBuiltState(true);
    }

    private void UpdateWalls(IHouseState houseState)
    {
        var built = AllBuiltSections.ToList();
        foreach (var section in AllSections)
        {
            // Only built sections count as neighbours, so a closed room above gives a plain wall,
            // just like empty ground.
            var above = built.Find(other => other.IsTopNeighborTo(section));
            var top = above switch
            {
                HallwayBehaviour => Wall.None,
                RoomBehaviour => Wall.Special,
                _ => Wall.Plain,
            };
            var left = GetSideWall(section, built.Find(other => other.IsLeftNeighborTo(section)));
            var right = GetSideWall(section, built.Find(other => other.IsRightNeighborTo(section)));
            section.Walls.UpdateWalls(houseState, top, left, right);
        }
    }

    /// <summary>
    /// A section that is not accessible gets plain side walls whatever stands beside it.
    /// </summary>
    private static Wall GetSideWall(IHouseSection section, IHouseSection? neighbor) => !section.IsAccessible ? Wall.Plain : neighbor switch
    {
        HallwayBehaviour => Wall.None,
        RoomBehaviour => Wall.Special,
        _ => Wall.Plain,
    };

    private static bool IsNeighbor(IHouseSection section, IHouseSection other) =>
        section.IsLeftNeighborTo(other) || section.IsRightNeighborTo(other) || section.IsTopNeighborTo(other) || section.IsBottomNeighborTo(other);
}
