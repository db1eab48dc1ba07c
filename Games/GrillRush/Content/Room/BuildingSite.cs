/*
 * Puts together the props that mark a place as unfinished or for sale. The static recipes describe
 * each mesh once, and the methods place them as scene objects: Room combines floor, builder,
 * planks, bucket and cones, while Floor and Around give smaller pieces by themselves. Builder
 * nests his crate and burger under one object, so that they share his place, heading and size.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What tells of a place that something will be built there.</summary>
internal static class BuildingSite
{
    private const int BuilderNumber = 6;

    /// <summary>The floor of a room, 4.6 by 3.3, of which the last boards are still missing.</summary>
    private static readonly MeshRecipe Boards = new("Half Laid Floor", 60, static () =>
    {
        // Of ten rows seven are whole, which leaves rows 0 to 2 short.
        const int rows = 10, whole = 7;
        const float wide = 4.4f, deep = .31f;
        Rgba[] woods = [0xF1C48C, 0xE8B679, 0xF6CF9A];
        var floor = Kit.Sheet(4.6f, 3.3f, 1, 1).At(0, .012f, 0).Paint(0xB98A5C);
        for (int row = 0; row < rows; row++)
        {
            // Even short rows get .38 of the width and odd ones .54, so rows 0, 1 and 2 are 1.67,
            // 2.38 and 1.67 long and end raggedly.
            float laid = row < rows - whole ? wide * (.38f + row % 2 * .16f) : wide;
            // Moving a short board by half of what it lacks keeps its left end in line with the
            // whole ones: 1.67 long, it is centred at -1.36 and still begins at -2.2. Boards are
            // .02 narrower than their rows, so the ground shows between them.
            floor.Add(Kit.Sheet(laid, deep - .02f, 1, 1).At((laid - wide) / 2, .026f, (row - (rows - 1) / 2f) * deep)
                .Paint(woods[row % woods.Length]));
        }

        return floor;
    });

    /// <summary>
    /// Neighbouring bands share a ring, radius .11 at height .22 and .08 at .36. Change such a ring
    /// in both bands, or the cone gets a gap or a step.
    /// </summary>
    private static readonly MeshRecipe Cone = new("Site Cone", 250, static () => new Shape(
        Kit.Box(.4f, .06f, .4f, .02f, 1).Paint(Palette.Orange), Kit.Lathe([(.15f, .06f, 0), (.11f, .22f, 0)], 14, null, 1).Paint(Palette.Orange),
        Kit.Lathe([(.11f, .22f, 0), (.08f, .36f, 0)], 14, null, 1).Paint(Palette.White),
        Kit.Lathe([(.08f, .36f, 0), (.05f, .5f, .03f), (0, .5f, 0)], 14, null, 1).Paint(Palette.Orange)));

    /// <summary>Full of paint, tint A.</summary>
    private static readonly MeshRecipe Bucket = new("Paint Bucket", 300, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.17f, 0, .02f), (.21f, .32f, .01f), (.18f, .32f, 0)], 16, null, 1).Paint(Palette.StoneLight),
        Kit.Lathe([(.185f, .29f, 0), (0, .3f, 0)], 16, null, 1).TintA(),
        Kit.Box(.05f, .16f, .03f, .01f, 1).At(.04f, .2f, -.205f).TintA()));

    private static readonly MeshRecipe Planks = new("Stack Of Planks", 300, static () =>
    {
        var stack = new Shape();
        // Whole-number division makes the layers: planks 0 and 1 lie at height 0, 2 and 3 at .1,
        // and 4 alone at .2, in the middle because its offset is multiplied by 0. The turns run
        // -4, 1, 6, -4, 1 degrees.
        for (int i = 0; i < 5; i++)
            stack.Add(Kit.Box(1.5f, .1f, .28f, .025f, 1).TurnY(i % 3 * 5 - 4).At(0, i / 2 * .1f, (i % 2 - .5f) * (i == 4 ? 0 : .31f))
                .Paint(i % 2 == 0 ? Palette.WoodLight : 0xE2A866));
        return stack;
    });

    /// <summary>A room whose floor somebody is laying.</summary>
    public static SceneObject Room() => new("Building Site")
    {
        Floor(), Builder(new(-.9f, 0, -.5f)), Kitchenware.Block(-.9f, -.5f, 1.6f, .9f),
        Scenery.Stand(Planks, 1.2f, 1, 8, 1, .7f), Scenery.Stand(Bucket, 1.7f, .1f, 20, 1.1f, .3f, tint: Palette.Pink),
        Scenery.Stand(Cone, -2, -1.2f, 10, 1, .3f), Scenery.Stand(Cone, 2, -1.2f, 30, 1, .3f),
    };

    public static SceneObject Floor() => new("Boards") { Boards.Airy() };

    /// <summary>What stands around a place that is for sale: beside it, where it hides neither who pays nor what he gets.</summary>
    public static SceneObject Around(float radius)
    {
        // Turned with the camera's heading, so that the angles below count from the picture's
        // depth and not from the room's.
        var around = new SceneObject("Around", angles: new(0, FloorPlan.CameraHeading, 0));
        foreach (float angle in (float[])[-72, 72])
        {
            // At 72 degrees a cone stands .95 of the radius to the side and .31 of it deep.
            var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
            around.Add(Scenery.Stand(Cone, sin * radius, cos * radius, angle, 1, .3f));
        }

        return around;
    }

    /// <summary>Hammers on a crate, on which his burger waits.</summary>
    private static SceneObject Builder(Vector3 place)
    {
        var figure = Figure.Create(Outfit.Worker(BuilderNumber, Palette.Orange));
        figure.Add(new Animator(new StateTable().Add("Building", FigureClips.Chop)));
        figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(new SceneObject("Hammer", scale: .8f) { Tools.Hammer.Drawn() });
        figure.Add(new Bystander());
        // SeenWhole scales this outer object, so crate and burger vanish together with the
        // builder. Scales multiply downwards too: the burger's 1.5 on a crate of .8 comes to 1.2.
        return new("Builder", place, new(0, 180 + FloorPlan.CameraHeading, 0))
        {
            figure, new ContactShade { Radius = .42f }, new SeenWhole { Half = Tables.GuestHalf },
            new SceneObject("Crate", new Vector3(-.1f, 0, .85f), new(0, 12, 0), .8f)
            {
                Harbour.Crate.Drawn(), new SceneObject("Burger", new Vector3(-.15f, .6f, 0), default, 1.5f) { Kitchen.PlainBurger.Drawn() },
            },
        };
    }
}
