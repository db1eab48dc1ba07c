namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Where everything is in a harbour. All places are (x, z).</summary>
internal sealed record Port
{
    private const float WaterLevel = -.55f, ShoreReach = 19, BeforeFort = .1f, BeforeOutpost = -.1f;

    /// <summary>Palms stand in no snow: in winter a bare rock of this size is where an islet would be.</summary>
    private const float WinterReef = 2.4f;

    /// <summary>Who gathers bricks behind a fort isn't seen.</summary>
    private static readonly Vector2 BeforeWalls = new(0, .6f);

    /// <summary>What stands about on the decks and must not hide anybody.</summary>
    public static readonly string[] Small =
        [Harbour.Barrel.Name, Harbour.Crate.Name, Seaside.Bollard.Name, Seaside.Anchor.Name, Seaside.Rope.Name, "Lamp"];

    public required float Heading { get; init; }

    /// <summary>The homes, by the number of their side.</summary>
    public required Vector2[] Ships { get; init; }
    public Vector2? Tug { get; init; }

    /// <summary>The yard of the fort that is nobody's. None: it stands on the tug.</summary>
    public Vector2? Free { get; init; }

    /// <summary>What one walks on beside the ships, and over from one to the other.</summary>
    public required Land.Piece[] Ways { get; init; }

    /// <summary>Half the width and depth of all of it.</summary>
    public required Vector2 Half { get; init; }

    /// <summary>Where bricks lie between the ships.</summary>
    public required (Vector2 Middle, Vector2 Half, int Count) Quarry { get; init; }
    public required MeshRecipe Quay { get; init; }
    public Vector2 QuayPlace { get; init; }

    /// <summary>Boards from deck to deck, each with its turn. None: the decks touch.</summary>
    public Vector3[] Gangways { get; init; } = [];
    public required (MeshRecipe What, float X, float Z, float Turn, float Size)[] Things { get; init; }
    public required Vector3[] Boats { get; init; }
    public required (Vector2 Place, float Size)[] Reefs { get; init; }

    /// <summary>Who looks over the ships of the rivals sees them, and not the bare sea.</summary>
    public required Islet[] Islets { get; init; }

    /// <summary>Lamps, where it is dark.</summary>
    public required Vector2[] Lamps { get; init; }

    /// <summary>Where one stands at the left here, one stands at the right there.</summary>
    public Port Mirrored() => this with
    {
        Heading = -Heading, Ships = [.. Ships.Select(Turned)], Tug = Tug is { } tug ? Turned(tug) : null,
        Free = Free is { } free ? Turned(free) : null,
        Ways = [.. Ways.Select(static way => way with { Middle = Turned(way.Middle) })],
        Gangways = [.. Gangways.Select(static way => way with { X = -way.X })],
        Things = [.. Things.Select(static thing => thing with { X = -thing.X, Turn = -thing.Turn })],
        Boats = [.. Boats.Select(static boat => boat with { X = -boat.X, Z = -boat.Z })],
        Islets = [.. Islets.Select(static islet => islet with { Place = Turned(islet.Place) })],
        Reefs = [.. Reefs.Select(static reef => (Turned(reef.Place), reef.Size))], Lamps = [.. Lamps.Select(Turned)],
    };

    /// <summary>This harbour at some hour.</summary>
    public Battlefield At(Hour hour)
    {
        Land.Piece[] decks = [.. Ways, .. Ships.Select(static place => new Land.Piece(place, PortParts.Ship, false)),
            .. Tug is { } tug ? [new Land.Piece(tug, PortParts.Tug, false)] : Array.Empty<Land.Piece>()];
        var islets = hour.IsWhite ? [] : Islets;
        Land land = new(decks), shores = new([.. decks, .. islets.Select(static islet => islet.Shore)]);
        return new()
        {
            Land = land, Homes = [.. Ships.Select(static place => place - new Vector2(0, BeforeFort))],
            Free = Free ?? Tug!.Value - new Vector2(0, BeforeOutpost), Half = Half, CameraHeading = Heading,
            Scenery = field => Build(field, shores, islets, hour),
            Quarries = [.. Ships.Select(static (place, i) => (place - BeforeWalls, new Vector2(2.3f, 2), i == 0 ? 12 : 11)), Quarry],
        };
    }

    private static Vector2 Turned(Vector2 place) => place with { X = -place.X };

    private IEnumerable<SceneObject> Build(Battlefield field, Land shores, Islet[] islets, Hour hour)
    {
        foreach (var part in hour.Build(shores, Heading, WaterLevel, ShoreReach)) yield return part;
        foreach (var islet in islets) yield return islet.Build(Heading, WaterLevel);
        yield return Ambience.Of(SoundBook.Sea);
        for (int i = 0; i < Ships.Length; i++)
            foreach (var part in Ship(i, field, hour.IsWhite)) yield return part;
        if (Tug is { } tug) yield return At("Barge", tug, PortParts.ShipOf(Ships.Length, hour.IsWhite));
        yield return new("Quay", new Vector3(QuayPlace.X, -.015f, QuayPlace.Y)) { Quay.Drawn() };
        foreach (var way in Gangways) yield return new("Gangway", new Vector3(way.X, .02f, way.Y), new(0, way.Z, 0)) { PortParts.Gangway.Airy() };
        foreach (var (what, x, z, turn, size) in Things) yield return Scenery.Stand(what, x, z, turn, size, .45f);
        foreach (var boat in Boats)
            yield return new("Boat", new Vector3(boat.X, WaterLevel, boat.Y),
                new(0, boat.Z, 0), 1.5f) { new SceneObject("Hull") { Harbour.Boat.Drawn(), new Afloat() } };
        var bare = hour.IsWhite ? Islets.Select(static islet => (islet.Place, WinterReef)) : [];
        foreach (var (place, size) in Reefs.Concat(bare))
            yield return new("Reef", new Vector3(place.X, WaterLevel - .25f * size, place.Y), new(0, place.X * 50, 0), size)
            {
                Nature.Rock.Drawn(), new SceneObject("Foam", new Vector3(0, .25f, 0), scale: .6f) { Waves.Ripple.Airy() },
            };
        foreach (var part in hour.IsDark ? Lamps.Select(Lamp) : hour.IsWhite ? Lamps.Select(Drift) : Gulls()) yield return part;
    }

    /// <summary>With a fence where nobody comes aboard.</summary>
    private IEnumerable<SceneObject> Ship(int side, Battlefield field, bool isWhite)
    {
        const float overboard = .08f;
        var (place, half) = (Ships[side], PortParts.Ship);
        yield return At("Barge", place, PortParts.ShipOf(side, isWhite));
        yield return At("Rail", place - new Vector2(0, half.Y + overboard), PortParts.Rail);
        int outward = MathF.Sign(place.X - QuayPlace.X);
        if (outward != 0)
            yield return new("Rail", new Vector3(place.X + outward * (half.X + overboard), 0, place.Y), new(0, outward * -90, 0)) { PortParts.Rail.Drawn() };
        if (isWhite) yield break;
        foreach (var part in Meadow.Build(field, place, half)) yield return part;
    }

    /// <summary>Over the open sea, or they fly before the player's face.</summary>
    private IEnumerable<SceneObject> Gulls()
    {
        for (int side = -1; side <= 1; side++)
            yield return Circling.Gull(new(side * (Half.X + 3), 0, side == 0 ? Half.Y + 4.5f : side - 1), 2.2f, side * 2 + 2);
    }

    private static SceneObject Lamp(Vector2 place) => new("Lamp", new Vector3(place.X, 0, place.Y), scale: .85f)
    {
        LanternLake.Lantern.Drawn(), new SceneObject("Light", new Vector3(0, .02f, 0))
        {
            new ContactShade { Radius = 2.1f, Colour = new(0xFF, 0xB4, 0x50, 150) },
        },
    };

    private static SceneObject Drift(Vector2 place) => Scenery.Stand(Timber.Snowdrift, place.X, place.Y, place.X * 70, .9f, .5f);

    private static SceneObject At(string name, Vector2 place, MeshRecipe look) => new(name, new Vector3(place.X, 0, place.Y)) { look.Drawn() };
}
