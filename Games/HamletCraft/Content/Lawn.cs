/*
 * Grows plants once on a piece of land and then only raises or flattens them as the land becomes
 * free or is used. OnUpdate compares the block with its house and field in each frame, so nothing
 * has to tell the lawn of a change. Grow picks and places the plants from a random source seeded
 * by the cell.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets grass and flowers come up on fresh land, until a house or a field takes their place.</summary>
public sealed class Lawn : Component
{
    private const float LandTop = .5f, Edge = .4f, Inner = .2f, Pace = 7, Least = .001f;
    private const int Plants = 8;

    /// <summary>Each garden has one of its own, in a corner behind those who stand there.</summary>
    private static readonly (MeshRecipe Look, float Size)[] Joys =
        [(FrontGarden.FlowerBed, .27f), (Outdoors.BirdBath, .34f), (Nature.RoundTree, .3f)];

    private const float Corner = .28f;

    private static readonly Rgba[] Blossoms = [Palette.White, Palette.Pink, Palette.YellowLight];

    private SceneObject? _plants;
    private float _share;

    public required Block Land { get; init; }

    protected override void OnUpdate()
    {
        bool isFree = Land.Coordinates.Y == 0 && Land.BlockAbove == null && Land.MyFarm == null;
        // The seed comes from the cell, so the same place grows the same lawn: X 2, Z -1 gives 62
        // - 17 + 400 = 445. Land that isn't free yet grows nothing until it is.
        if (isFree && _plants == null) Object.Add(_plants = Grow(new Random(Land.Coordinates.X * 31 + Land.Coordinates.Z * 17 + 400)));
        if (_plants == null) return;
        _share = _share.Nearing(isFree ? 1 : 0, Pace);
        // Plants squeezed to a thousandth or less are switched off instead of being drawn flat.
        // They are kept, and rise again if the land becomes free.
        _plants.SetActive(_share > Least);
        _plants.Transform.LocalScale = new(1, _share, 1);
    }

    /// <summary>Along the edges: the middle is for those who walk.</summary>
    private static SceneObject Grow(Random chance)
    {
        var plants = new SceneObject("Lawn", position: new(0, LandTop, 0));
        for (int i = 0; i < Plants; i++)
        {
            // The distance from the middle is .2 to .4, negative for even i and positive for odd.
            // With the next line each four plants cover the four edges: plant 5 lies along X, at
            // positive Z.
            float along = (chance.NextSingle() * 2 - 1) * Edge, aside = float.Lerp(Inner, Edge, chance.NextSingle()) * (i % 2 * 2 - 1);
            var place = i % 4 < 2 ? new Vector3(along, 0, aside) : new Vector3(aside, 0, along);
            // Only the last plant can be a bush, one time in three. Each draw moves the random
            // source on, so adding or reordering draws changes the lawns of all places.
            bool isBush = i == Plants - 1 && chance.Next(3) == 0;
            var look = isBush ? Nature.Bush.Drawn()
                : i < Plants / 2 ? Nature.Tuft.Airy() : Nature.Flower.Airy(Blossoms[chance.Next(Blossoms.Length)]);
            plants.Add(new SceneObject("Plant", place, new(0, chance.NextSingle() * 360, 0),
                isBush ? .3f : .6f + chance.NextSingle() * .25f) { look });
        }

        var (joy, size) = Joys[chance.Next(Joys.Length)];
        plants.Add(new SceneObject(joy.Name, new Vector3(chance.Next(2) == 0 ? -Corner : Corner, 0, Corner), new(0, 180, 0), size) { joy.Drawn() });
        return plants;
    }
}
