namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// No two logs or stones beside each other look alike: each lies another way and has a colour of its own, and somebody else has settled on it.
/// </summary>
internal sealed class LivedOn : Component
{
    /// <summary>By which animals look past us; some are made the other way round.</summary>
    private const float Ahead = 160, Round = -20;

    /// <summary>Of somebody who stands behind it and works.</summary>
    private const float Worker = .62f;

    private static readonly Vector3 Behind = new(-.18f, Pieces.Floor, .27f);

    public static readonly Home
        Log = new(new(-.14f, .38f, 0), [0xBF7D4A, 0xEBCB9C, 0xA35F45, 0xD39A5C]),
        Stone = new(new(0, .44f, 0), [0xFFFFFF, 0xFFE0B4, 0xF2C6C8, 0xC4DCFF]);

    /// <summary>As many as lie on the first island. Feet: how far they are below the middle of a shape. None: somebody is at work.</summary>
    private static readonly (MeshRecipe? Who, float Size, float Feet, float Looks, float Lies, int Colour)[] Settlers =
    [
        (Nature.Mushroom, 1.8f, 0, 0, 24, 0), (Livestock.Chick, 1.2f, 0, Ahead, -30, 1), (Nature.Flower, 2.4f, 0, 0, 16, 3),
        (BathToys.Frog, .52f, .3f, Round, -8, 1), (null, 1, 0, 0, 12, 2), (Playthings.Duckling, .8f, 0, Ahead, 30, 1),
        (Outdoors.Birdhouse, .4f, 0, Round, -22, 2), (Livestock.Hen, .62f, 0, Ahead, 8, 0), (Outdoors.Gnome, .46f, 0, Round, -14, 2),
    ];

    /// <param name="Seat">Above the ground.</param>
    /// <param name="Colours">Four, of which neighbours have different ones.</param>
    public sealed record Home(Vector3 Seat, Rgba[] Colours);

    public required Home Kind { get; init; }
    public required MeshRenderer Look { get; init; }

    protected override void OnCreated()
    {
        var piece = Object.Parent == null ? null : Object.Parent.Get<VillageFuseBlock>();
        if (piece == null) return;
        int number = piece.Coordinates.X + 3 * piece.Coordinates.Z;
        var (who, size, feet, looks, lies, colour) = Settlers[(number % Settlers.Length + Settlers.Length) % Settlers.Length];
        Look.Colour = Kind.Colours[colour];
        Transform.LocalAngles = new(0, lies, 0);
        var seat = Kind.Seat + new Vector3(0, Pieces.Floor + feet * size, 0);
        Object.Add(new SceneObject("Settler", angles: new(0, BoardScene.Heading - lies, 0))
        {
            who == null ? Carpenter.Worker(Outfit.Guest(number) with { Hat = Hats.Straw }, Behind, Worker)
                : new SceneObject(who.Name, seat, new(0, looks, 0), size) { who.Drawn() },
        });
    }
}
