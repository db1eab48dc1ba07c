/*
 * Compares grid places, where the first section is the neighbour and the second the one it is seen
 * from.
 */
namespace Quandrel.GameHub.House;

/// <summary>Tells who lives next door to whom.</summary>
public static class HouseSectionExtensions
{
    public static bool IsLeftNeighborTo(this IHouseSection section, IHouseSection other) => Lies(section, other, -1, 0);

    public static bool IsRightNeighborTo(this IHouseSection section, IHouseSection other) => Lies(section, other, 1, 0);

    public static bool IsTopNeighborTo(this IHouseSection section, IHouseSection other) => Lies(section, other, 0, 1);

    public static bool IsBottomNeighborTo(this IHouseSection section, IHouseSection other) => Lies(section, other, 0, -1);

    /// <summary>
    /// X and Z must both match and Y is ignored. A section at X 1, Z 2 is the left neighbour of one
    /// at X 2, Z 2, as 1 equals 2 - 1.
    /// </summary>
    private static bool Lies(IHouseSection section, IHouseSection other, int x, int z) =>
        section.Coordinates.X == other.Coordinates.X + x && section.Coordinates.Z == other.Coordinates.Z + z;
}
