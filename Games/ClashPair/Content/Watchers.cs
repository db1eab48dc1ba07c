/*
 * Sets out the onlookers around the board, one object at a time as the caller asks for the next.
 * Build picks the places, and OnWater and Guest turn them into scene positions, with heights
 * counted from the water at y = -LanternLake.Deck. With isForTwo the sequence ends after five
 * objects; otherwise the boat, the cat and the bunny follow.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Animals that have come out on the lake to see who wins: before the board, on leaves and in a boat.</summary>
internal static class Watchers
{
    private const float Size = 1.5f, Draught = .16f, Seat = .2f, Apart = .62f;

    /// <summary>
    /// Ground places: the second number becomes z in the scene, not height.
    /// </summary>
    private static readonly Vector2 Leaf = new(.75f, -1.75f), LeafBetweenKeys = new(.4f, -2.3f), Boat = new(-1.95f, -1.6f);

    /// <summary>2.9 long, and lies across; the waterline is y = 0.</summary>
    private static readonly MeshRecipe Rowboat = new("Lake Boat", 1100, static () =>
        Kit.Lathe([(0, -.2f, 0), (.60f, -.2f, .05f), (.64f, .32f, .03f), (.55f, .32f, .03f), (.48f, .08f, .05f), (0, .08f, 0)], 30,
            static t => 1 + .14f * MathF.Cos(2 * t)).Scale(1.95f, 1, .95f)
            .Paint(static (p, normal) => p.Y > .25f ? Palette.White : normal.Y > .5f ? Palette.WoodLight : Palette.Red).Gloss(.3f));

    /// <param name="isForTwo">Then keys and words lie where the boat would.</param>
    public static IEnumerable<SceneObject> Build(bool isForTwo)
    {
        var leaf = isForTwo ? LeafBetweenKeys : Leaf;
        yield return OnWater("Lily Pad", LanternLake.LilyPad, leaf, 1.5f, 110);
        // The turtle gets the same place as the first lily pad, so both move together when the
        // leaf does.
        yield return Guest(Pets.Turtle, leaf, .05f, 190);
        yield return OnWater("Lily Pad", LanternLake.LilyPad, new(2, -1.25f), .8f, 200);
        yield return OnWater("Lotus", LanternLake.Lotus, new(2, -1.25f), 1.1f, 200);
        yield return Lake.Lantern(3, -1.2f, 1.2f, 40);
        if (isForTwo) yield break;
        yield return new SceneObject("Boat", new Vector3(Boat.X, Draught - LanternLake.Deck, Boat.Y), new(0, 6, 0)) { Rowboat.Drawn() };
        // Cat and bunny are placed from the middle of the boat, at x = -2.57 and x = -1.33, so
        // moving Boat takes both along.
        yield return Guest(Pets.Cat, Boat - Apart * Vector2.UnitX, Seat, 160);
        yield return Guest(Pets.Bunny, Boat + Apart * Vector2.UnitX, Seat, 200);
    }

    private static SceneObject OnWater(string name, MeshRecipe look, Vector2 place, float size, float turn) =>
        new(name, new Vector3(place.X, -LanternLake.Deck, place.Y), new(0, turn, 0), size) { look.Airy() };

    private static SceneObject Guest(PetKind kind, Vector2 place, float high, float turn)
    {
        var pet = Pet.Create(kind);
        (pet.Transform.LocalPosition, pet.Transform.LocalAngles) = (new(place.X, high - LanternLake.Deck, place.Y), new(0, turn, 0));
        pet.Transform.LocalScale = new(Size);
        pet.Add(new ClipPlayer(PetClips.Idle) { PlaysAtOnce = true });
        return pet;
    }
}
