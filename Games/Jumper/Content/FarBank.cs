/*
 * Builds the starting village as one tree of scene objects: the ground, fixed huts and plants,
 * waving friends, then scattered flowers. GrowingRiver calls Build when it starts, lifts the
 * result to bank height and hangs it on its own object. It also calls Blossom, with its own random
 * numbers, for the flowers on its islands, so a change there shows in both places.
 */
namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The village from which he sets out: huts under palms, a garden of flowers, and all his friends at the water.</summary>
public static class FarBank
{
    private const float FriendsAt = -4.1f, FriendSize = .85f;
    private const int Flowers = 46;

    private static readonly MeshRecipe Lawn = Ground.Island("River Bank", 8, 5, 0x74BF45);

    private static readonly (MeshRecipe Thing, float X, float Z, float Size)[] Things =
    [
        (RiverMeshes.Hut, .95f, -6.3f, 1.05f), (RiverMeshes.Hut, -2.7f, -6.5f, 1.1f), (RiverMeshes.Hut, -.6f, -8.4f, 1.1f),
        (Nature.Palm, 2.3f, -5.6f, 1), (Nature.Palm, -4.2f, -5.9f, 1.1f), (Nature.PlainTree, 2.6f, -8.2f, 1.2f),
        (Nature.PlainTree, -3.9f, -8.4f, 1.3f),
        (Nature.Bush, -.5f, -6.3f, 1), (Nature.Bush, -3.7f, -5.3f, 1), (Nature.Bush, 1.9f, -5, .9f),
    ];

    /// <summary>Where they stand, and how they wish him luck.</summary>
    private static readonly (float X, Clip Wish)[] Friends =
        [(1.1f, FigureClips.Cheer), (.35f, FigureClips.WaveHand), (-1.75f, FigureClips.Clap), (-2.5f, FigureClips.Cheer)];

    private static readonly Rgba[] Petals = [Palette.White, 0xFF6FA8, Palette.Yellow, 0xFF7A4D];

    public static SceneObject Build()
    {
        var bank = new SceneObject("Bank", new Vector3(-.8f, 0, -7.4f)) { Lawn.Drawn() };
        var village = new SceneObject("Village") { bank };
        // The turn follows from the place, 25 degrees for each unit of x: the hut at .95 turns
        // 23.75, so moving a thing sideways also turns it.
        foreach (var (thing, x, z, size) in Things)
            village.Add(new SceneObject(thing.Name, new Vector3(x, 0, z), new(0, x * 25, 0), size) { thing.Drawn() });
        for (int i = 0; i < Friends.Length; i++)
        {
            var friend = Figure.Create(Outfit.Guest(i + 4), "Friend");
            friend.Transform.LocalPosition = new(Friends[i].X, 0, FriendsAt - i % 2 * .25f);
            friend.Transform.LocalScale = new(FriendSize);
            // Both states hold the same wish and name each other, so it goes round and round.
            friend.Add(new Animator(new StateTable().Add("Wishes", Friends[i].Wish, "Wishes Again").Add("Wishes Again", Friends[i].Wish, "Wishes")));
            village.Add(friend);
        }

        // The fixed seed gives the same garden in each run; one more draw, or another order of
        // draws, moves all flowers after it.
        var random = new Random(3);
        for (int i = 0; i < Flowers; i++)
            village.Add(Blossom(random, new(random.NextSingle() * 8 - 4, 0, -3.5f - random.NextSingle() * 5)));
        return village;
    }

    /// <summary>
    /// Draws the size first, then the kind: one in four is a tuft, and only a real flower draws a
    /// colour as well.
    /// </summary>
    public static SceneObject Blossom(Random random, Vector3 place) => new("Flower", place, scale: 1.1f + random.NextSingle() * .6f)
    {
        random.Next(4) == 0 ? Nature.Tuft.Drawn() : Nature.Flower.Drawn(Petals[random.Next(Petals.Length)]),
    };
}
