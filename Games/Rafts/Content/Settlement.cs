/*
 * Describes the two islands and turns their built land into places where rafts can deliver.
 * SeaScene adds West and East to the sea, and once their objects exist it calls Found for each.
 * Found lets State set up three building sites, adds a trigger around the coast and joins all in
 * one Island component. Seat makes the spots for people, on the sites' behalf and for the island
 * itself.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Small islands on which something is built from what rafts bring: a hut, a tower, a monument.</summary>
internal static class Settlement
{
    /// <summary>Of the coast.</summary>
    public const float Radius = 1.75f;

    /// <summary>
    /// Zone is how far the trigger reaches out over the coast on each side; Ghost is the opacity of
    /// what is unfinished.
    /// </summary>
    private const float Zone = .55f, Ghost = .45f;

    /// <summary>Each has a lawn of its own.</summary>
    public static readonly SeaIsland West = Of("West Cay", 30), East = Of("East Cay", 200);

    /// <summary>Gives an island its states. Whoever touches its shore can bring things.</summary>
    public static void Found(SceneObject land, SeaIsland island, bool isWest)
    {
        IslandPart[] parts =
        [
            State(land, new(-.55f, 0, .15f), isWest ? Town.Cottage : Nursery.PlayTent, .72f, 15, [new(-.15f, -.85f), new(.35f, -.95f)]),
            State(land, new(.75f, 0, .35f), isWest ? Harbour.Lighthouse : Outdoors.Parasol, .66f, 0, [new(.85f, -.65f), new(-.75f, -.75f)]),
            State(land, new(.05f, 0, .75f), isWest ? Treasure.Trophy : Nursery.Duck, .95f, 180, [new(.1f, -.35f)]),
        ];
        // Reach is doubled to get a full width, and the zone is added on both sides: 1.1 in all.
        var reach = island.Reach * 2 + new Vector2(Zone * 2);
        land.Layer = SeaLayers.Afloat;
        land.Add(new BoxCollider { Size = new(reach.X, 3, reach.Y), IsTrigger = true, Meets = SeaLayers.OnlyRafts });
        var first = Seat(land, new(-1.15f, -.35f));
        land.Add(new Rafts.Island { _parts = parts, CharacterSlots = [first] });
    }

    private static SeaIsland Of(string name, float turn) => new(name, 1.65f, 1.4f, () =>
    [
        new SceneObject("Palm", new Vector3(-1.15f, 0, .35f), new(0, turn, 0), .8f) { Nature.Palm.Drawn(), new ContactShade { Radius = .4f } },
        new SceneObject("Bush", new Vector3(1.2f, 0, -.2f), new(0, turn, 0), .6f) { Nature.Bush.Drawn() },
        new SceneObject("Flag", new Vector3(-.35f, 0, -.95f), new(0, 10, 0), .7f) { Play.Flag.Drawn(), new ContactShade { Radius = .2f } },
    ]);

    /// <summary>A ghost of what it will be, until all is there.</summary>
    private static IslandPart State(SceneObject land, Vector3 place, MeshRecipe look, float size, float turn, Vector2[] seats)
    {
        // Drawn separately from the finished look, so that only this one turns translucent. Both
        // share recipe, turn and size and therefore stand in exactly the same place.
        var ghost = look.Drawn();
        ghost.Opacity = Ghost;
        SceneObject finished = new("Finished", Vector3.Zero, new(0, turn, 0), size) { look.Drawn(), new ContactShade { Radius = .7f } },
            unfinished = new("Unfinished", Vector3.Zero, new(0, turn, 0), size) { ghost }, point = new("Deposit Point", new Vector3(0, .4f, 0));
        var part = new IslandPart
        {
            CharacterSlots = [.. seats.Select(seat => Seat(land, seat))], Depositpoint = point.Transform,
            ModelUnfinshed = unfinished, Model = finished,
        };
        // The height of the given place is replaced by that of the lawn, so the 0 in Found's
        // places has no effect.
        land.Add(new SceneObject("State", place with { Y = SeaIsland.Height }) { part, finished, unfinished, point });
        return part;
    }

    private static Transform Seat(SceneObject land, Vector2 place)
    {
        // A child of the land and not of the site, so places count from the island's middle; their
        // Y becomes Z.
        var seat = new SceneObject("Seat", new Vector3(place.X, SeaIsland.Height + .17f, place.Y));
        land.Add(seat);
        return seat.Transform;
    }
}
