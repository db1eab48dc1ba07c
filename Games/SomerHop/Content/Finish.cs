namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Solid ground at last, and an ice cream van. Its place is where the last hop leads.</summary>
internal static class Finish
{
    public const float FromLastSeat = 2, Radius = 2.5f, Middle = 1.1f;

    /// <summary>Of the ground there.</summary>
    public const float Height = .65f;

    private const float Ahead = 1.25f, NearEdge = -.85f, FarEdge = 3.3f, TriggerHeight = .6f;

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
        new SceneObject("Van", new Vector3(1.2f, 0, 2.75f), new(0, -72, 0), .92f)
        {
            Vehicles.Truck.Drawn(Palette.Pink), new ContactShade { Sides = new(2.3f, 4) },
            new SceneObject("Ice Cream", new Vector3(0, .62f, -.70f), scale: 1.9f) { Sweets.IceCream.Drawn(), new Breathing { Amount = .05f } },
        },
        Friend(Pets.Dog, new(1.0f, 0, .72f), new(.78f, .8f), 0), Friend(Pets.Cat, new(2.35f, 0, .55f), new(-.8f, .65f), .7f),
        new SceneObject("Flag", new Vector3(3.1f, 0, 1.3f), new(0, 20, 0), 1.25f) { Play.Flag.Drawn(), new ContactShade { Radius = .3f } },
    };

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
