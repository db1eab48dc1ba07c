/*
 * Builds the place where the way ends as one tree of objects: the ground with its collider, the
 * trigger that ends the level, the van and flag, two pets, a picnic and a border of plants. Build
 * is the entry and uses Friend and Growth for the repeated parts. All positions inside are
 * relative to the landing point, raised to Height. The surroundings supply the colours of the land
 * and the kinds of plants.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Solid ground at last, and an ice cream van. Its place is where the last hop leads.</summary>
internal static class Finish
{
    public const float Radius = 2.5f, Middle = 1.1f;

    /// <summary>Of the ground there.</summary>
    public const float Height = .65f;

    /// <summary>
    /// The edges are measured along X from the landing point, so ground and trigger both run from
    /// -.85 to 3.3: 4.15 long with the centre at 1.225.
    /// </summary>
    private const float Ahead = 1.25f, NearEdge = -.85f, FarEdge = 3.3f, TriggerHeight = .6f;

    /// <summary>Radians around the land: its far end, which lies before the winner once he looks back.</summary>
    private const float GrowsFrom = -1.15f, GrowsTo = 1;
    /// <summary>
    /// Must stay above 1, because Growth divides by Grown - 1.
    /// </summary>
    private const int Grown = 16;

    /// <summary>
    /// The Y of place is replaced. The ground collider is 2 high and centred at -1, so its top lies
    /// exactly at local 0, where everything else stands.
    /// </summary>
    public static SceneObject Build(Vector3 place, Surroundings around) => new("Finish", place with { Y = Height })
    {
        new BoxCollider { Size = new(FarEdge - NearEdge, 2, 1.4f), Centre = new((NearEdge + FarEdge) / 2, -1, 0) },
        new SceneObject("Land", new Vector3(Ahead, 0, Middle)) { HopMeshes.Land.Drawn(around.Land.Top, around.Land.Side) },
        new SceneObject("End Zone")
        {
            new SomerHopEndLevelTrigger(),
            new BoxCollider
            {
                Size = new(FarEdge - NearEdge, TriggerHeight, 1.4f), Centre = new((NearEdge + FarEdge) / 2, TriggerHeight / 2, 0), IsTrigger = true,
            },
        },
        new SceneObject("Shop")
        {
            new SceneObject("Van", new Vector3(1.2f, 0, 2.75f), new(0, -72, 0), .92f)
            {
                Vehicles.Truck.Drawn(Palette.Pink), new ContactShade { Sides = new(2.3f, 4) },
                new SceneObject("Ice Cream", new Vector3(0, .62f, -.70f), scale: 1.9f) { Sweets.IceCream.Drawn(), new Breathing { Amount = .05f } },
            },
            new SceneObject("Flag", new Vector3(3.1f, 0, 1.3f), new(0, 20, 0), 1.25f) { Play.Flag.Drawn(), new ContactShade { Radius = .3f } },
        },
        Friend(Pets.Dog, new(1.0f, 0, .72f), new(.78f, .8f), 0), Friend(Pets.Cat, new(2.35f, 0, .55f), new(-.8f, .65f), .7f),
        new SceneObject("Picnic", new Vector3(1.7f, 0, -.5f), new(0, -100, 0))
        {
            FrontGarden.Picnic.Drawn(), new Welcoming { Beside = new(.45f, 1.65f), IsBefore = true },
        },
        Growth(around.Growth),
    };

    /// <summary>Along the edge where nobody lands.</summary>
    private static SceneObject Growth(Func<int, (MeshRenderer Look, float Size)> kind)
    {
        var all = new SceneObject("Growth");
        for (int i = 0; i < Grown; i++)
        {
            // Spreads the plants evenly with both ends included: 0 gives -1.15, 15 gives 1, about
            // .14 radians apart. Angle 0 points along +X.
            var (sin, cos) = MathF.SinCos(float.Lerp(GrowsFrom, GrowsTo, i / (Grown - 1f)));
            // Even plants stand 2.3 from the middle and odd ones 2.125, so the row zigzags but
            // stays within the radius.
            float away = Radius * (.92f - i % 2 * .07f);
            var (look, size) = kind(i);
            all.Add(new SceneObject(look.Mesh!.Name, new Vector3(Ahead + away * cos, 0, Middle + away * sin), new(0, i * 70, 0), size) { look });
        }

        return all;
    }

    /// <summary>
    /// Hopping sits on the inner object with the pet, apart from the outer one that holds Welcoming
    /// and the shade, so that each works on a transform of its own.
    /// </summary>
    private static SceneObject Friend(PetKind kind, Vector3 place, Vector2 besideWinner, float phase)
    {
        var pet = Pet.Create(kind);
        pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        return new("Friend", place, new(0, -115, 0))
        {
            new Welcoming { Beside = besideWinner },
            new SceneObject("Look") { pet, new Hopping { Phase = phase } }, new ContactShade { Radius = .35f },
        };
    }
}
