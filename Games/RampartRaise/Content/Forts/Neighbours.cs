/*
 * Builds the islets and the pirate ship beyond the shore and tells where waves break around them.
 * Shores and Build read the same Islets and Ship, so moving an entry moves the model and its surf
 * together. Build is an iterator: nothing is made until its result is walked through, and walking
 * through it again makes everything anew.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who lives beyond the shore and watches the war: islets, and a pirate ship whose crew cheers for whoever fights.</summary>
internal static class Neighbours
{
    /// <summary>
    /// Deck lifts the ship above the water level; the islets lie right on it.
    /// </summary>
    private const float Deck = .75f, CrewSize = 1.35f;

    private static readonly Islet[] Islets =
        [new(SeaIsland.Light, new(-9.5f, 12), 1.5f), new(SeaIsland.Home, new(4.6f, 13.9f), 1.35f), new(SeaIsland.Palms, new(13.8f, 10.4f), 1.5f),
            new(SeaIsland.Palms, new(-14.6f, 6), 1.4f), new(SeaIsland.Light, new(15.8f, 3.6f), 1.5f), new(SeaIsland.Home, new(-1.5f, 20), 1.5f)];

    private static readonly Vector2 Ship = new(-3.2f, 11.6f);

    /// <summary>Where waves break.</summary>
    public static IEnumerable<Land.Piece> Shores =>
        Islets.Select(static islet => islet.Shore).Append(new(Ship, PortParts.Tug, false));

    public static IEnumerable<SceneObject> Build(float heading, float waterLevel)
    {
        foreach (var islet in Islets) yield return islet.Build(heading, waterLevel);
        var crew = new SceneObject("Crew") { PortParts.ShipOf(1, false).Drawn() };
        foreach (var (x, size) in ((float, float)[])[(-1.5f, 2.1f), (1.3f, 2.5f)])
            crew.Add(new SceneObject("Sail", new Vector3(x, 0, 1.2f), new(0, 180, 0), size) { Harbour.Sail.Drawn() });
        for (int i = 0; i < 4; i++) crew.Add(Pirate(i));
        // The outer object holds place and heading, so that Afloat sits on a Hull of its own
        // inside it, with sails and crew as its children.
        yield return new SceneObject("Pirate Ship", new Vector3(Ship.X, waterLevel + Deck, Ship.Y), new(0, heading, 0))
        {
            new SceneObject("Hull") { new Afloat(), crew },
        }.Shadowless();
    }

    /// <summary>
    /// Numbers 0 to 3 stand at x = -1.95, -.65, .65 and 1.95, evenly about the middle, and the odd
    /// ones .7 farther along z, so that the row is staggered.
    /// </summary>
    private static SceneObject Pirate(int number)
    {
        var pirate = PlainFigure.Create(Outfit.Guest(number * 3 + 1) with
        {
            Shirt = number % 2 == 0 ? Palette.Red : Palette.White, Trousers = Palette.Ink, Hair = Hairs.Short, Hat = Hats.Pirate,
        });
        (pirate.Transform.LocalPosition, pirate.Transform.LocalAngles) = (new(number * 1.3f - 1.95f, 0, number % 2 * .7f - 1.6f), new(0, 180, 0));
        pirate.Transform.LocalScale = new(CrewSize);
        pirate.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        return pirate;
    }
}
