/*
 * Models a handful of sea creatures and floating things, and assembles them into one scene object.
 * The static recipes describe shapes in code, and small factory methods turn them, or models from
 * elsewhere, into looks with hats, gulls or a palm as children. Build passes every look through
 * Floating, which adds movement and a patch of foam, and then gives two groups, each with its own
 * Denizens, the same function for the distance to the shore. Faces are modelled towards negative
 * Z, which the turns given in degrees build upon.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Whom one meets at sea: a turtle that carries a palm, an octopus in a captain's hat, a serpent, and a wreck with a gull; beside the raft
/// a duck, and a gull on a barrel.
/// </summary>
internal static class SeaLife
{
    /// <summary>
    /// The shell's crown, above .38, is painted as sand because the palm is planted there; whoever
    /// changes the profile must move the palm in IslandTurtle too.
    /// </summary>
    private static readonly MeshRecipe Turtle = new("Island Turtle", 3400, static () =>
    {
        Rgba skin = 0x6CC56A, shell = 0x2F9C79, pale = 0x45B88C;
        var turtle = new Shape(
            Kit.Lathe([(0, -.18f, 0), (.80f, -.16f, .08f), (.78f, .08f, .06f), (.52f, .40f, .2f), (0, .46f, 0)], 28, null, 3)
                .Paint((p, _) => p.Y > .38f ? Palette.Sand : p.Y < .0f ? Palette.Cream : shell).Gloss(.3f),
            Kit.Ball(1, 3).Scale(.34f, .29f, .32f).At(0, .20f, -1.0f).Paint(skin).Gloss(.3f));
        // Nine plates, 40 degrees apart, from 20 to 340. Each is tilted and moved out by .62
        // before it is turned about the middle, and that last turn spreads them into a ring.
        for (int i = 0; i < 9; i++)
            turtle.Add(Kit.Ball(1, 1).Scale(.19f, .15f, .07f).TurnX(-42).At(0, .21f, .62f).TurnY(i * 40 + 20).Paint(pale).Gloss(.4f));
        // Multiplying by side mirrors flippers, eyes and cheeks. The glint's extra .02 is not
        // multiplied, so it sits towards the same side in both eyes.
        foreach (int side in FigureParts.Sides)
            turtle.Add(
                Kit.Ball(1, 2).Scale(.40f, .07f, .20f).TurnY(side * 28).At(side * .88f, .0f, -.48f).Paint(skin).Gloss(.3f),
                Kit.Ball(1, 2).Scale(.26f, .06f, .15f).TurnY(side * -30).At(side * .66f, .0f, .66f).Paint(skin).Gloss(.3f),
                Kit.Ball(1, 2).Scale(.062f, .088f, .04f).At(side * .13f, .28f, -1.285f).Paint(Palette.Ink).Gloss(.8f),
                Kit.Ball(.02f, 1).At(side * .13f + .02f, .315f, -1.325f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 1).Scale(.05f, .03f, .02f).At(side * .21f, .17f, -1.265f).Paint(Palette.Pink));
        Span<Vector3> smile = stackalloc Vector3[5];
        for (int i = 0; i < smile.Length; i++)
        {
            // Runs from -1 to 1 over the five points, so the 2 here depends on their number. The
            // squares below lift the corners to .165 against .13 in the middle, and draw them back
            // from -1.31 to -1.29 around the head.
            float x = (i - 2) / 2f;
            smile[i] = new(x * .09f, .13f + .035f * x * x, -1.31f + .02f * x * x);
        }

        return turtle.Add(Kit.Tube(smile, .016f, 6).Paint(shell));
    });

    /// <summary>The bow of a ship that looks out of the water, and what is left of its mast.</summary>
    private static readonly MeshRecipe Wreck = new("Wreck", 1700, static () => new Shape(
        Kit.Lathe([(0, -.5f, 0), (.45f, -.5f, .15f), (.62f, .42f, .04f), (.52f, .42f, .04f), (.45f, .15f, .04f), (0, .15f, 0)], 24,
                static t => 1 + .2f * MathF.Cos(2 * t), 1).Scale(1.2f, 1, .85f)
            .Paint(static (p, n) => n.Y > .7f ? Palette.WoodLight : p.Y > .3f ? Palette.Wood : Palette.WoodDark).TurnZ(-17).At(0, .12f, 0),
        Kit.Cylinder(.06f, 1.25f, .02f, 10).Paint(Palette.Wood).TurnZ(-17).At(.05f, .2f, .12f),
        Kit.Box(.66f, .44f, .04f, .015f, 1, .15f).Deform(static p => p with { Z = p.Z - .08f * MathF.Cos(p.X * 4) }).Paint(Palette.Red)
            .TurnZ(-17).At(.62f, .78f, .10f)).Occlude(.3f, .15f, ground: false));

    /// <summary>Three humps and a head that smiles at us.</summary>
    private static readonly MeshRecipe SeaSerpent = new("Sea Serpent", 3400, static () =>
    {
        Rgba skin = 0x8E6BE8, light = 0xC3A8FF;
        var serpent = new Shape(
            Kit.Tube(Kit.Curve(4, new(-.62f, -.3f, -.1f), new(-.66f, .4f, -.1f), new(-.52f, .85f, -.16f)), .17f, 12).Paint(skin).Gloss(.4f),
            Kit.Ball(1, 3).Scale(.30f, .25f, .33f).At(-.48f, 1.0f, -.26f).Paint(skin).Gloss(.4f));
        for (int i = 0; i < 2; i++)
        {
            // The neck is already there; these are two humps behind it, the second lower and
            // thinner: tops at .42 and .29, radii .165 and .135. Both ends of each go down to
            // -.25.
            float x = -.02f + i * .62f, high = .42f - i * .13f;
            serpent.Add(Kit.Tube(Kit.Curve(5, new(x - .27f, -.25f, 0), new(x - .2f, high * .75f, 0), new(x, high, 0), new(x + .2f, high * .75f, 0),
                new(x + .27f, -.25f, 0)), .165f - i * .03f, 10).Paint(skin).Gloss(.4f));
            serpent.Add(Kit.Cone(.08f, .01f, .2f, .01f, 7).At(x, high + .12f, 0).Paint(Palette.Orange));
        }

        // Everything here is counted from the head's middle at x = -.48, so moving the head means
        // moving these and the mouth as well.
        foreach (int side in FigureParts.Sides)
            serpent.Add(
                Kit.Ball(1, 2).Scale(.055f, .08f, .035f).At(-.48f + side * .12f, 1.07f, -.565f).Paint(Palette.Ink).Gloss(.8f),
                Kit.Ball(.018f, 1).At(-.46f + side * .12f, 1.10f, -.60f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 2).Scale(.04f, .12f, .05f).TurnZ(side * -22).At(-.48f + side * .16f, 1.26f, -.22f).Paint(Palette.Orange),
                Kit.Ball(1, 1).Scale(.06f, .035f, .02f).At(-.48f + side * .19f, .97f, -.53f).Paint(Palette.Pink));
        return serpent.Add(Kit.Tube([new(-.56f, .93f, -.575f), new(-.48f, .90f, -.59f), new(-.40f, .93f, -.575f)], .016f, 6).Paint(Palette.Ink),
            Kit.Ball(1, 2).Scale(.1f, .3f, .05f).At(-.63f, .35f, -.24f).Paint(light));
    });

    /// <param name="shore">How far it is to the next shore.</param>
    public static SceneObject Build(Func<Vector2, float> shore)
    {
        SceneObject[] all =
            [Floating(IslandTurtle(), 14), Floating(Sunken(), -8), Floating(Captain(), -12, .76f), Floating(Serpent(), 10, .92f, .55f)];
        SceneObject[] little = [Floating(Duck(), 24, .44f), Floating(Perch(), -16, .42f)];
        // Each array is used twice: its Denizens gets the very objects that also become children
        // here, so an addition to the array reaches both.
        return new("Sea Life")
        {
            new Denizens(all) { Shore = shore }, all,
            new SceneObject("Beside the Raft") { new Denizens(little) { Shore = shore, Share = .7f, Low = .11f, High = .45f }, little },
        };
    }

    /// <param name="foamed">How wide the foam around it is.</param>
    /// <param name="deep">How deep that is, compared with its width.</param>
    private static SceneObject Floating(SceneObject look, float turn, float foamed = .9f, float deep = .93f)
    {
        // Only the look gets this; the foam is its sibling and not its child, so it inherits
        // neither the look's movement nor its scale.
        look.Add(new Afloat { Liveliness = 1.5f });
        var foam = new SceneObject("Foam") { Waves.Ripple.Airy(Weather.Halo) };
        // Width and depth apart: the serpent's .92 and .55 give foam of .92 by .506, long and
        // narrow like its body.
        foam.Transform.LocalScale = new(foamed, 1, foamed * deep);
        return new(look.Name, angles: new(0, turn, 0)) { look, foam };
    }

    private static SceneObject Serpent() => new("Serpent") { SeaSerpent.Drawn() };

    private static SceneObject IslandTurtle() => new("Turtle")
    {
        Turtle.Drawn(), new SceneObject("Palm", new Vector3(.08f, .38f, .1f), new(0, 200, 0), .5f) { Nature.Palm.Drawn() },
    };

    /// <summary>
    /// The hat is a child and grows with the octopus: its .6 becomes 1.14 under the 1.9, and its
    /// offset of .17 becomes about .32.
    /// </summary>
    private static SceneObject Captain() => new("Octopus", new Vector3(0, .36f, 0), default, 1.9f)
    {
        BathToys.Octopus.Drawn(), new SceneObject("Hat", new Vector3(0, .17f, .02f), new(0, 180, 0), .6f) { Hats.Pirate.Drawn() },
    };

    private static SceneObject Duck() => new("Duck", new Vector3(0, .16f, 0), default, 1.25f) { BathToys.Duck.Drawn() };

    /// <summary>
    /// The barrel is sunk by .3 and leans by 8 degrees, and the gull leans with it. Its .58 is
    /// scaled by 1.35, so it stands nearly .48 above the origin.
    /// </summary>
    private static SceneObject Perch() => new("Barrel", new Vector3(0, -.3f, 0), new(0, 0, 8), 1.35f)
    {
        Harbour.Barrel.Drawn(Palette.Orange), new SceneObject("Gull", new Vector3(0, .58f, 0), new(0, 160, 0), 1.15f) { Waves.Gull.Drawn() },
    };

    /// <summary>It carries nothing that anybody would sail after: no raft ever gets there.</summary>
    private static SceneObject Sunken() => new("Wreck")
    {
        Wreck.Drawn(), new SceneObject("Gull", new Vector3(-.66f, .74f, 0), new(0, 160, 0), 1.3f) { Waves.Gull.Drawn() },
    };
}
