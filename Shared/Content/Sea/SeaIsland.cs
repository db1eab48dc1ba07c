namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>An island in open water at y = 0: land half a unit high with all that stands on it, and a coast that boats slide along.</summary>
/// <param name="wide">Half its size along x.</param>
/// <param name="deep">Half its size along z.</param>
/// <param name="growth">What stands on it, measured from the middle of its lawn.</param>
public sealed class SeaIsland(string name, float wide, float deep, Func<IEnumerable<SceneObject>> growth)
{
    public const float Height = .5f;

    private const float Beach = 1.12f, CoastHeight = 3;

    private readonly MeshRecipe _land = Ground.Island(name, wide, deep);

    public string Name => name;

    /// <summary>Half its size along x and z, beach included.</summary>
    public Vector2 Reach => new Vector2(wide, deep) * Beach;

    /// <summary>Palms and a rock.</summary>
    public static readonly SeaIsland Palms = new("Palm Island", 1.7f, 1.4f, static () =>
    [
        Stand(Nature.Palm, -.55f, .1f, 200, 1.1f), Stand(Nature.Palm, .35f, .4f, -20, 1.25f), Stand(Nature.Palm, .1f, -.35f, 95, .85f),
        Stand(Nature.Bush, .75f, -.1f, 0, .8f), Stand(Nature.Rock, -.95f, -.45f, 40, .7f), Flower(-.2f, -.75f, true), Flower(.45f, -.65f, false),
    ]);

    /// <summary>Rocks with a lighthouse.</summary>
    public static readonly SeaIsland Light = new("Lighthouse Island", 1.5f, 1.3f, static () =>
    [
        Stand(Harbour.Lighthouse, 0, .2f, 0, .95f), Stand(Nature.Rock, -.8f, -.2f, 30, 1), Stand(Nature.Rock, .8f, .25f, 170, .8f),
        Stand(Nature.Bush, .55f, -.5f, 0, .65f), Flower(-.25f, -.75f, true), Flower(.1f, -.85f, false),
    ]);

    /// <summary>Where people live who wait for others to come home: a house, a flag, a jetty towards -z and a dog at its end.</summary>
    public static readonly SeaIsland Home = new("Home Island", 2.5f, 1.9f, static () =>
    [
        Stand(Nature.Palm, -1.75f, .1f, 200, 1.15f), Stand(Nature.Palm, 1.0f, .9f, -15, 1.25f), Stand(Nature.Palm, -1.2f, 1.0f, 120, .95f),
        House(), Stand(Play.Flag, 1.9f, .95f, 0, 1.2f), Stand(Nature.Bush, .55f, .55f, 0, .8f), Stand(Nature.Rock, -1.7f, -.8f, 0, .6f),
        Flat(Play.Patch.Airy(), .9f, -.25f, .55f), Flat(Play.Patch.Airy(), -.9f, -.9f, .5f),
        Flat(Play.Patch.Airy(Palette.Path), .28f, -1.42f, .37f), Flat(Play.Patch.Airy(Palette.Path), .22f, -.95f, .34f),
        Flat(Play.Patch.Airy(Palette.Path), .02f, -.5f, .31f), Flat(Play.Patch.Airy(Palette.Path), -.3f, -.2f, .26f),
        Flower(1.5f, -.3f, true), Flower(1.3f, .15f, false), Flower(-.6f, -1.05f, false), Flower(-.95f, -.75f, true), Flower(1.75f, .2f, true),
        Plank(0), Plank(1), Dog(),
    ]);

    public SceneObject Build(Vector2 middle)
    {
        var island = new SceneObject(name, new Vector3(middle.X, 0, middle.Y))
        {
            new SceneObject("Land", position: new(0, Height, 0)) { _land.Airy(), growth() },
        };
        // Three round posts side by side make an oval without edges.
        float aside = MathF.Max(wide - deep, 0) * Beach, radius = deep * Beach;
        foreach (float x in aside > .2f ? (ReadOnlySpan<float>)[-aside, 0, aside] : [0])
            island.Add(new SceneObject("Coast", position: new(x, 0, 0))
            {
                new CapsuleCollider { Radius = x == 0 ? radius : radius * .96f, Height = radius * 2 + CoastHeight },
            });
        return island;
    }

    /// <summary>From a point (x, z) to the coast of an island with this middle; negative on the land.</summary>
    public float DistanceTo(Vector2 middle, Vector2 point)
    {
        var share = (point - middle) / new Vector2(wide, deep);
        return (share.Length() - Beach * Ground.Coast(MathF.Atan2(share.Y, share.X))) * (wide + deep) / 2;
    }

    private static SceneObject Stand(MeshRecipe look, float x, float z, float turn, float size) =>
        new(look.Name, new Vector3(x, 0, z), new(0, turn, 0), size) { look.Drawn(), new ContactShade { Radius = .5f } };

    private static SceneObject House() => new("House", new Vector3(-.45f, 0, .35f), new(0, 8, 0), .95f)
    {
        Town.Cottage.Drawn(), new ContactShade { Sides = new(1.8f, 1.8f) },
    };

    private static SceneObject Flower(float x, float z, bool isPink) => Flat(Nature.Flower.Airy(isPink ? Palette.Pink : Palette.White), x, z, 1.5f);

    private static SceneObject Flat(MeshRenderer look, float x, float z, float size) =>
        new("Growth", new Vector3(x, .004f, z), new(0, x * 90, 0), size) { look };

    private static SceneObject Plank(int number) => new("Jetty", new Vector3(.25f, -.16f, -2.1f - number)) 
    {
        Harbour.Jetty.Drawn(), new CapsuleCollider { Radius = .5f, Height = CoastHeight },
    };

    private static SceneObject Dog()
    {
        var dog = Pet.Create(Pets.Dog);
        (dog.Transform.LocalPosition, dog.Transform.LocalAngles, dog.Transform.LocalScale) = (new(.28f, -.16f, -2.75f), new(0, 160, 0), new(1.1f));
        dog.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        dog.Add(new ContactShade { Radius = .3f });
        return dog;
    }
}
