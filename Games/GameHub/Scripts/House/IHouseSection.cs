namespace Quandrel.GameHub.House;

/// <summary>A room or a piece of the hallway, on a cell of the house.</summary>
public interface IHouseSection
{
    /// <summary>x to the right, z away from the viewer.</summary>
    (int X, int Y, int Z) Coordinates { get; }

    SectionWallsBehaviour Walls { get; }

    /// <summary>It can be walked in.</summary>
    bool IsAccessible { get; }
}
