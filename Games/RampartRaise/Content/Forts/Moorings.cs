/*
 * Describes two harbours, Pier and Square, and makes the battlefields of the war from them. A Port
 * holds the layout alone; At joins it with one of the Hours, and Mirrored gives a second layout
 * without another table. All of it is done while the class is initialised, from top to bottom, so
 * Pier and Square must stay above the battlefields that read them.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Shared.Content;

/// <summary>The harbours of the war: ships along a pier, and ships around a stone quay.</summary>
public static class Moorings
{
    /// <summary>
    /// Both the deck one walks on and the drawn quay take their middle from here, so that they
    /// cannot drift apart.
    /// </summary>
    private const float PierMiddle = -.5f;

    /// <summary>
    /// Several entries belong together and must be moved together. Each Beside takes the z of a
    /// ship or of the tug: the ship at (-3.7, -4.6) is reached by Beside(-1, -4.6). That piece runs
    /// from x = -2 × PierHalf to 0, so it overlaps the pier and goes one PierHalf beyond its edge.
    /// In the same way the lighthouse at (-5.6, 11.4) stands on the reef with that middle, and in
    /// Square the gangways lie within the narrow Ways that lead to the ships.
    /// </summary>
    private static readonly Port
        Pier = new()
        {
            Heading = 38, Ships = [new(-3.7f, -4.6f), new(3.7f, 2), new(-3.7f, 4.2f)], Tug = new(3.3f, -5.4f), Half = new(7.5f, 10.5f),
            Ways = [new(new(0, PierMiddle), new(PortParts.PierHalf, PortParts.PierLong / 2), false),
                Beside(-1, -4.6f, PortParts.Ship.Y), Beside(1, 2, PortParts.Ship.Y), Beside(-1, 4.2f, PortParts.Ship.Y),
                Beside(1, -5.4f, PortParts.Tug.Y)],
            Quarry = (new(0, -1), new(.6f, 7), 12), Quay = PortParts.Pier, QuayPlace = new(0, PierMiddle),
            Things = [(Harbour.Barrel, .7f, 8.2f, 0, 1), (Harbour.Barrel, .2f, 8.25f, 30, .9f), (Harbour.Crate, -6.0f, 1.8f, 8, 1),
                (Seaside.Rope, -.55f, 8.1f, 0, 1), (Seaside.Bollard, .92f, -2.1f, 0, .8f), (Seaside.Bollard, -.92f, .2f, 0, .8f),
                (Seaside.Bollard, .92f, 6.6f, 0, .8f), (Harbour.Lighthouse, -5.6f, 11.4f, 0, 1.25f), (Seaside.Anchor, 6.05f, 4.4f, 60, 1)],
            Boats = [new(-8.6f, 3.4f, 20), new(7.9f, 1.2f, 160), new(-10.4f, 8.2f, 70), new(-9.4f, -9.2f, 210), new(-5.3f, -11.7f, 300),
                new(7.6f, -6.4f, 100), new(-1.6f, 13.4f, 130), new(-1.6f, 17.8f, 250), new(-13.8f, 12.2f, 40), new(5.8f, -9.4f, 200)],
            Reefs = [(new(-5.6f, 11.4f), 3.6f), (new(-11.2f, 15.5f), 2.4f), (new(-13.6f, 6.4f), 1.8f)],
            Islets = [new(SeaIsland.Home, new(4.5f, 12.2f), 1.3f), new(SeaIsland.Palms, new(1, 18.4f), 1.4f),
                new(SeaIsland.Palms, new(12.6f, 5.8f), 1.4f), new(SeaIsland.Light, new(13.4f, 12.6f), 1.4f)],
            Lamps = [new(-6.4f, -1.85f), new(-1, -1.85f), new(-.92f, -1.1f), new(5.6f, -3.4f), new(6.4f, 4.75f), new(-6.4f, 6.95f), new(.92f, 5.6f)],
        },
        Square = new()
        {
            Heading = 27, Ships = [new(0, -6.4f), new(6.2f, .1f), new(-6.2f, .1f)], Free = new(0, .1f), Half = new(9.5f, 10),
            Ways = [new(default, PortParts.Square, false), new(new(0, -3.4f), new(2.4f, 1), false), new(new(3.3f, .1f), new(1, 2.6f), false),
                new(new(-3.3f, .1f), new(1, 2.6f), false)],
            Quarry = (new(0, -2), new(2.4f, 1.1f), 12), Quay = PortParts.Quay,
            Gangways = [new(-1, -3.4f, 90), new(1, -3.4f, 90), new(3.25f, -.6f, 0), new(3.25f, 1.8f, 0),
                new(-3.25f, -.6f, 0), new(-3.25f, 1.8f, 0)],
            Things = [(Harbour.Barrel, -.3f, 2.9f, 0, 1), (Harbour.Barrel, .2f, 2.95f, 30, .9f), (Harbour.Crate, 8.4f, -2.2f, 20, 1),
                (Harbour.Crate, 7.8f, -2.25f, -10, .85f), (Harbour.Crate, -8.4f, -2.1f, 8, 1), (Seaside.Anchor, 2.3f, 2.7f, 30, 1),
                (Seaside.Rope, -2.4f, 2.7f, 0, 1), (Seaside.Bollard, 2.95f, -3.1f, 0, .8f), (Seaside.Bollard, -2.95f, -3.1f, 0, .8f),
                (Harbour.Lighthouse, -4.6f, 12.4f, 0, 1.25f), (Harbour.Crate, 2.3f, -8.75f, 20, 1)],
            Boats = [new(5.4f, 5.4f, 20), new(-5.6f, 6.2f, 160), new(4.2f, -6.2f, 70), new(-9.4f, 10.4f, 210), new(2, 12.8f, 100),
                new(-4.6f, -6.8f, 130), new(-2.2f, 16.8f, 250), new(8.8f, -6.2f, 200), new(-9.4f, 4.6f, 60), new(9.6f, 4.4f, 300)],
            Reefs = [(new(-4.6f, 12.4f), 3.6f), (new(-8.2f, 15.2f), 1.5f)],
            Islets = [new(SeaIsland.Home, new(6.4f, 11.4f), 1.3f), new(SeaIsland.Palms, new(.3f, 15), 1.4f),
                new(SeaIsland.Palms, new(12.2f, 6.7f), 1.4f)],
            Lamps = [new(-2.7f, -3.65f), new(2.7f, -3.65f), new(-2.95f, 3.15f), new(2.95f, 3.15f), new(8.9f, 2.85f), new(-8.9f, 2.85f)],
        };

    /// <summary>Where the war begins.</summary>
    public static readonly Battlefield Field = Pier.At(Hours.Morning);

    /// <summary>
    /// With Field, two layouts make five battlefields: Pier in the morning, mirrored at sunset and
    /// again by night, Square in winter and mirrored in the storm. A change to either table
    /// therefore shows in each battle made from it, and for the mirrored ones on the other side.
    /// </summary>
    public static readonly Battlefield OtherSide = Pier.Mirrored().At(Hours.Sunset),
        SnowedIn = Square.At(Hours.Winter), ByNight = Pier.At(Hours.Night),
        InTheStorm = Square.Mirrored().At(Hours.Storm);

    /// <summary>Where a ship lies at the pier one steps over, all along.</summary>
    private static Land.Piece Beside(int side, float z, float deep) =>
        new(new(side * PortParts.PierHalf, z), new(PortParts.PierHalf, deep), false);
}
