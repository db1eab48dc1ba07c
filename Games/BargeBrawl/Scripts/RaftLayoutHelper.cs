namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;

/// <summary>The order in which a raft grows: ring after ring around its first piece, from the middle of each side outwards.</summary>
public static class RaftLayoutHelper
{
    private const int Directions = 4;

    public static IEnumerable<Vector2Int> GetRaftLayoutPositions(int maxLayers)
    {
        yield return new(0, 0);
        for (int layer = 1; layer <= maxLayers; layer++)
            for (int index = 0; index < 2 * layer; index++)
                for (int direction = 0; direction < Directions; direction++) yield return GetLayerPosition(layer, direction, index);
        Log.Warning("Max layers reached. No more layout positions will be returned.");
    }

    private static Vector2Int GetLayerPosition(int layer, int direction, int index)
    {
        if (layer == 1 && index == 1)       // the corners of the first ring go around instead of across
            return direction switch { 0 => new(-1, -1), 1 => new(1, -1), 2 => new(1, 1), 3 => new(-1, 1), _ => throw Unknown(direction) };
        int aside = index % 2 == 0 ? index / 2 : -(index + 1) / 2;
        return direction switch
        {
            0 => new(aside, -layer),
            1 => new(-aside, layer),
            2 => new(-layer, -aside),
            3 => new(layer, aside),
            _ => throw Unknown(direction),
        };
    }

    private static ArgumentOutOfRangeException Unknown(int direction) => new(nameof(direction), direction, null);
}
