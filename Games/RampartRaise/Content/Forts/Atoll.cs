namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Islands around a lagoon by night, joined by sand that only low water shows.</summary>
public static class Atoll
{
    public const float Heading = 25;

    private const float SandHeight = -.035f, WaterLevel = -.45f;

    private static readonly (Vector2 Middle, Vector2 Half)[] Islands =
        [(new(0, -6.8f), new(4.4f, 3.6f)), (new(6.2f, 3), new(3.9f, 3.6f)), (new(-6.2f, 3), new(3.9f, 3.6f)), (new(0, -.3f), new(2.8f, 2.4f))];

    private static readonly Vector2[] Sand =
        [new(-2.5f, -3.3f), new(-2.1f, -2.2f), new(2.8f, .9f),
            new(-2.8f, .9f), new(-2.4f, 4.6f), new(-1.2f, 5.1f), new(.1f, 5.3f), new(1.3f, 5), new(2.5f, 4.5f),
            new(5.7f, -1.2f), new(5.5f, -2.5f),
            new(5, -3.8f), new(4.2f, -4.9f), new(-5.7f, -1.2f), new(-5.5f, -2.5f), new(-5, -3.8f), new(-4.2f, -4.9f),
            new(5.9f, -.3f), new(-5.9f, -.3f)];

    private static readonly float SandRadius = 1.05f;

    /// <summary>
    /// Where one walks on this sandbank and over to those beside it: in small steps, or whoever goes along the edge would be caught in the notches.
    /// </summary>
    private static IEnumerable<Vector2> Banks(Vector2 sand)
    {
        const int steps = 4;
        yield return sand;
        foreach (var next in Sand)
            for (int i = 1; i < steps && next != sand && next.X >= sand.X && Vector2.Distance(sand, next) < SandRadius * 1.75f; i++)
                yield return Vector2.Lerp(sand, next, (float)i / steps);
    }

    private static readonly MeshRecipe[] Meshes =
        [.. Islands.Select(static (island, i) => Ground.Island("Atoll " + i, island.Half.X, island.Half.Y, Meadow.Lawn))];

    private static readonly MeshRecipe Bank = Ground.Island("Sandbank", SandRadius, SandRadius, 0xFFE6B0, isSmall: true);

    private static readonly Land.Piece[] Pieces = [.. Islands.Select(static island => new Land.Piece(island.Middle, island.Half)),
        .. Sand.SelectMany(Banks).Select(static place => new Land.Piece(place, new(SandRadius)))];

    private static readonly Land Shores = new(Pieces), AllShores = new([.. Pieces, .. Neighbours.Shores]);

    /// <summary>Where the war begins.</summary>
    public static readonly Battlefield Field = At(Hours.BlueHour);

    /// <summary>The same islands at some hour.</summary>
    /// <param name="heading">Where we look; the rival stands in the middle of the picture's lower half.</param>
    public static Battlefield At(Hour hour, float heading = Heading) => new()
    {
        Land = Shores,
        Homes = [new(0, -6.5f), new(6.2f, 3.2f), new(-6.2f, 3.2f)], Free = new(0, -.1f), Half = new(10.5f, 11.5f), CameraHeading = heading,
        Scenery = field => Build(field, hour, heading), Enough = 18,
        Quarries = [(new(0, -7), new(3.7f, 3.2f), 16), (new(7, 2.4f), new(2.6f, 3), 14), (new(-7, 2.4f), new(2.6f, 3), 14),
            (new(0, -.4f), new(2.2f, 2), 6)],
    };

    /// <summary>
    /// For a battle in which nobody lives on one of the islands: what it has lies on the near side of the middle one, where the player is still seen
    /// together with his rival.
    /// </summary>
    public static Battlefield Without(int side, Battlefield field)
    {
        var quarries = field.Quarries.ToArray();
        quarries[side] = (new(MathF.Sign(field.Homes[side].X) * 1.6f, -1.4f), new(2.2f, 1.9f), 7);
        return field with { Quarries = quarries };
    }

    /// <summary>Over the open sea, or they fly before the player's face.</summary>
    private static readonly Vector3[] Gulls = [new(-12.5f, 0, 3), new(11, 0, 6.5f), new(-3, 0, 14)];

    private static IEnumerable<SceneObject> Build(Battlefield field, Hour hour, float heading)
    {
        foreach (var part in hour.Build(AllShores, heading, WaterLevel, 19)) yield return part;
        foreach (var part in Neighbours.Build(heading, WaterLevel)) yield return part;
        yield return Ambience.Of(SoundBook.Sea);
        for (int i = 0; i < Islands.Length; i++)
            yield return new("Island", new Vector3(Islands[i].Middle.X, 0, Islands[i].Middle.Y)) { Meshes[i].Drawn() };
        for (int i = 0; i < Sand.Length; i++)
            yield return new("Sand", new Vector3(Sand[i].X, SandHeight - i % 3 * .006f, Sand[i].Y), new(0, i * 50, 0)) { Bank.Airy() };
        foreach (var (x, z, turn, size) in ((float, float, float, float)[])
            [(-3.5f, -5.9f, 160, 1.1f), (3.7f, -6.3f, 30, 1.2f), (9, 4.3f, 200, 1), (-9, 4.3f, 20, 1.05f),
                (-2.3f, .7f, 200, .8f)])
            yield return Scenery.Stand(Nature.Palm, x, z, turn, size, .5f);
        foreach (var (x, z, size) in ((float, float, float)[])[(-9.1f, 1.1f, 1.2f), (-4.1f, .7f, 1), (9.1f, 1.1f, 1.2f), (4.1f, .7f, 1),
            (-1.9f, -9.7f, 1), (2.3f, -9.5f, .9f), (-6.6f, 0, 1.1f), (6.9f, .1f, 1.1f)])
            yield return Scenery.Stand(Nature.Bush, x, z, x * 40, size);
        yield return new("Fire", new Vector3(-2.8f, 0, -6.4f), scale: .8f)
        {
            Nature.Campfire.Drawn(), new ContactShade { Radius = 1.9f, Colour = new(0xFF, 0xB4, 0x50, 170) },
        };
        foreach (var (x, z, turn) in ((float, float, float)[])[(7, -5.2f, 30), (-7.2f, -5.6f, 150), (5.9f, 10.4f, 200),
            (.3f, 8, 110), (-12.2f, 9, 20), (12, -2.6f, 80), (-12, -2.4f, 160)])
            yield return new("Boat", new Vector3(x, WaterLevel, z), new(0, turn, 0))
            {
                new SceneObject("Hull") { Harbour.Boat.Drawn(), new Afloat() },
            };
        for (int i = 0; i < 3; i++) yield return Circling.Gull(Gulls[i], 2.2f, i * 2);
        foreach (var (middle, half) in Islands)
            foreach (var part in Meadow.Build(field, middle, half)) yield return part;
    }
}
