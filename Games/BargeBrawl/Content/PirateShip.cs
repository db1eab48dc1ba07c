/*
 * Builds the ship from shapes made in code: a hull turned on a lathe and stretched, a bent sail
 * and a pennant. Build puts them together with guns and crew, and hands out both arrays so that
 * the caller can move them. Our side is -z, where the guns stand and the sail bulges. Deck and
 * Castle set the heights of the hull as well as those of the crew, so people stay on their planks
 * when these change.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A stout little ship under a black sail, its broadside and its crew turned to us. The water is y = 0.</summary>
internal static class PirateShip
{
    private const float Deck = .42f, Rail = .78f, Castle = .95f, Heading = 10, GunSize = .72f, Slight = .92f, MastHeight = 3.1f;

    /// <summary>Where its guns and its people are, from bow to stern.</summary>
    private static readonly float[] Ports = [-.95f, -.2f, .55f];

    /// <summary>
    /// The third stands on the castle, whose middle is at x = 1.12; the others stand on the deck.
    /// </summary>
    private static readonly Vector3[] Posts = [new(-1.15f, Deck, -.12f), new(-.15f, Deck, -.36f), new(1.12f, Castle, -.12f)];

    private static readonly MeshRecipe Hull = new("Pirate Hull", 4200, static () =>
    {
        var hull = new Shape(
            Around((0, -.30f, 0), (Wide(-.30f), -.30f, .2f), (Wide(.16f), .16f, 0)).Paint(0x7C4038),
            Around((Wide(.16f), .16f, 0), (Wide(.17f) + .03f, .17f, 0), (Wide(.29f) + .03f, .29f, 0), (Wide(.3f), .3f, 0)).Paint(Palette.Red),
            Around((Wide(.3f), .3f, 0), (Wide(Rail), Rail, 0)).Paint(0xA25A46),
            Around((Wide(Rail), Rail - .12f, 0), (Wide(Rail) + .05f, Rail - .11f, .02f), (Wide(Rail) + .05f, Rail, .03f),
                (Wide(Rail) - .1f, Rail, .03f), (Wide(Rail) - .12f, Rail - .05f, 0)).Paint(Palette.Yellow),
            Around((Wide(Rail) - .11f, Rail - .03f, 0), (Wide(Deck) - .08f, Deck, .03f), (0, Deck, 0)).Paint(Palette.WoodLight));
        // Stretches the round hull first, so the bend works on its final length. Bow and stern
        // rise with the square of x: a point of the rail at x = 1.8 goes up by about .28, while
        // all below the water stays. Castle and mast are added afterwards and are not bent.
        hull.Scale(1.62f, 1, .84f).Deform(static p => p with { Y = p.Y + .11f * MathF.Max(0, p.Y) * p.X * p.X });
        var ship = new Shape(
            hull,
            Kit.Box(.92f, Castle - Deck, 1.02f, .05f, 1, .3f).At(1.12f, Deck, 0).Paint(0x9C5745),
            Kit.Box(1.0f, .09f, 1.1f, .03f, 1).At(1.12f, Castle - .06f, 0).Paint(Palette.WoodLight),
            Kit.Cylinder(.085f, MastHeight, .03f, 12).At(0, Deck, .22f).Paint(Palette.Wood),
            Kit.Tube([new(-1.7f, .95f, 0), new(-2.3f, 1.3f, 0)], .06f, 8).Paint(Palette.Wood));
        foreach (float x in (ReadOnlySpan<float>)[.92f, 1.34f])
            ship.Add(Kit.Box(.22f, .24f, .05f, .02f, 1).At(x, .62f, -.52f).Paint(Palette.YellowLight).Glow(.6f));
        return ship.Occlude(.3f, .15f, ground: false);

        // The hull's radius at a height, .78 at the water and about 1 at the rail. Bands that meet
        // ask for the same height, which leaves no gap between them.
        static float Wide(float height) => .78f + .28f * height;

        // Swells two opposite sides to 1.12 and draws in the other two to .88, so that the hull is
        // no plain circle.
        static Shape Around(params ReadOnlySpan<(float, float, float)> profile) =>
            Kit.Lathe(profile, 40, static t => 1 + .12f * MathF.Cos(2 * t), 1);
    });

    /// <summary>Bulges towards us; its foot is at the origin.</summary>
    private static readonly MeshRecipe Sail = new("Pirate Sail", 2600, static () =>
    {
        const float wide = 2.1f, high = 1.45f, belly = .34f;
        Rgba cloth = 0x4B4670;
        var sail = Kit.Box(wide, high, .05f, .02f, 1, .15f).Paint(cloth);
        sail.Add(
            Kit.Ball(1, 3).Scale(.33f, .29f, .05f).At(0, .88f, -.04f).Paint(Palette.White),
            Kit.Box(.32f, .2f, .08f, .035f, 1).At(0, .51f, -.04f).Paint(Palette.White));
        foreach (int side in FigureParts.Sides)
            sail.Add(
                Kit.Ball(1, 2).Scale(.085f, .10f, .04f).At(side * .13f, .86f, -.085f).Paint(cloth),
                Kit.Tube([new(side * -.5f, .25f, -.05f), new(side * .5f, .5f, -.05f)], .055f, 6).Paint(Palette.White));
        // Skull and bones are already part of the cloth and bend with it, while the two spars are
        // added after and stay straight. The bulge is nothing at head and foot, where the spars
        // are, and .34 in the middle at half height. The clamp keeps points beyond either edge
        // from bulging the other way.
        return new Shape(
            sail.Deform(static p => p with { Z = p.Z - belly * MathF.Cos(p.X * 1.4f) * MathF.Sin(MathF.PI * Math.Clamp(p.Y / high, 0, 1)) }),
            Kit.Cylinder(.05f, wide + .2f, .02f, 8).TurnZ(90).At(wide / 2 + .1f, high, 0).Paint(Palette.Wood),
            Kit.Cylinder(.045f, wide + .1f, .02f, 8).TurnZ(90).At(wide / 2 + .05f, 0, 0).Paint(Palette.Wood));
    });

    private static readonly MeshRecipe Pennant = new("Pirate Pennant", 100, static () =>
        Kit.Plate([new(0, 0), new(.75f, .17f), new(0, .36f)], .04f).Paint(Palette.Red));

    /// <param name="guns">Its barrels, which look at us.</param>
    /// <param name="crew">Those aboard.</param>
    public static SceneObject Build(out SceneObject[] guns, out SceneObject[] crew)
    {
        // Made into an array at once: the caller must get the same guns that are put on the ship,
        // and a bare Select would build new ones each time it is run through.
        guns = [.. Ports.Select(static x => new SceneObject("Gun", new Vector3(x, .50f, -.70f), new(-8, 180, 0), GunSize) { Gunnery.Barrel.Drawn() })];
        crew = [.. Posts.Select(Pirate)];
        return new("Pirate Ship", angles: new(0, Heading, 0))
        {
            Hull.Drawn(), guns, crew,
            new SceneObject("Sail", new Vector3(0, 1.62f, .10f)) { Sail.Drawn() },
            new SceneObject("Pennant", new Vector3(.05f, Deck + MastHeight - .38f, .22f)) { Pennant.Drawn() },
        };
    }

    /// <summary>
    /// Turned by 180 less the ship's heading: with the 10 of the ship that makes 180, so people
    /// look straight at us while the guns turn with the hull.
    /// </summary>
    private static SceneObject Pirate(Vector3 place, int number)
    {
        var figure = Sailors.Figure(out _);
        Sailors.Dress(figure, Sailors.Crew(number * 3) with { Hair = Hairs.Short, Hat = Hats.Pirate, HatColour = Hats.Pirate.Tint }, isCoated: false);
        // The first and the third cheer and the one between them waves, so neighbours differ.
        figure.Add(new ClipPlayer(number % 2 == 0 ? FigureClips.Cheer : FigureClips.WaveHand) { PlaysAtOnce = true });
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles) = (place, new(0, 180 - Heading, 0));
        // Multiplies, to keep whatever scale the figure came with.
        figure.Transform.LocalScale *= Slight;
        return figure;
    }
}
