/*
 * Builds a windmill as one scene object from two meshes, a fixed tower and a set of four sails.
 * The sails are modelled lying flat, stood upright by the axle they hang from, and turned by a
 * component of their own. Place and size go to the outermost object, so tower, axle and sails move
 * and scale together.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A windmill that turns towards -z.</summary>
internal static class Mill
{
    /// <summary>
    /// The first is shared by the shaft modelled into the tower and the object that carries the
    /// sails, so both stay at one height when it changes.
    /// </summary>
    private const float AxleHigh = 1.55f, AxleOut = -.56f;

    private static readonly MeshRecipe Tower = new("Mill Tower", 1400, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.62f, 0, .04f), (.42f, 1.5f, .04f), (0, 1.5f, 0)], 20, null, 1).Paint(0xF7DDB4, Palette.White),
        Kit.Lathe([(0, 1.42f, 0), (.54f, 1.42f, .05f), (.44f, 1.62f, .1f), (.05f, 2.1f, .08f), (0, 2.12f, 0)], 20, null, 2).Paint(Palette.Red),
        Kit.Box(.3f, .52f, .1f, .04f, 1).At(0, 0, -.6f).Paint(Palette.WoodDark),
        Kit.Cylinder(.07f, .3f, .02f, 10).TurnX(-90).At(0, AxleHigh, -.3f).Paint(Palette.Wood)).Occlude(.4f, .25f));

    /// <summary>Four of them in the plane y = 0.</summary>
    private static readonly MeshRecipe Sails = new("Mill Sails", 700, static () =>
    {
        var sails = new Shape(Kit.Cylinder(.1f, .1f, .03f, 12).Paint(Palette.Yellow));
        // Arm and cloth are turned as one shape, by 0, 90, 180 and 270 degrees, so the cloth lies
        // on the same side of its arm in all four.
        for (int i = 0; i < 4; i++)
            sails.Add(new Shape(Kit.Box(.07f, .05f, 1.15f, .02f, 1).At(0, 0, .6f).Paint(Palette.Wood),
                Kit.Box(.3f, .03f, .85f, .012f, 1).At(.17f, .01f, .72f).Paint(Palette.White)).TurnY(i * 90));
        return sails;
    });

    public static SceneObject Build(Vector3 place, float size) => new("Mill", place, default, size)
    {
        Tower.Drawn(),
        new SceneObject("Axle", new Vector3(0, AxleHigh, AxleOut), new(-90, 0, 0))
        {
            new SceneObject("Sails") { new Whirling { DegreesPerSecond = 40 }, Sails.Drawn() },
        },
    };
}
