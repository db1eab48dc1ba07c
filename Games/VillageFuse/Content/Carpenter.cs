/*
 * Puts together a small craftsman, a log before him and chips that keep flying from it, all under
 * one object that the caller places. The figure stands at z = .16 and the log at -.24, so the log
 * is on the side towards which -z points.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Somebody who hammers at a log, and shows us his face.</summary>
internal static class Carpenter
{
    private const float Size = .56f;

    /// <summary>We look down on him.</summary>
    private const float LeanBack = -12;

    private static readonly Vector3 Behind = new(-.06f, 0, .16f), Log = new(.1f, 0, -.24f);

    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Play.Cube, Colours = [Palette.WoodLight, 0xFFDCA6, Palette.Wood], Size = .06f, Speed = 1.6f, Spread = 50, Gravity = 6, Life = .5f,
        Radius = .08f, Spin = 400, Rate = 7,
    };

    public static SceneObject Build(Outfit outfit)
    {
        var figure = Craftsman.Create(outfit);
        // Only the x angle is replaced; whatever turn Craftsman.Create gave the figure about the
        // other axes stays.
        var place = figure.Transform;
        (place.LocalPosition, place.LocalAngles, place.LocalScale) = (Behind, place.LocalAngles with { X = LeanBack }, new(Size));
        return new("Carpenter")
        {
            figure, new SceneObject("Log", Log, new(0, 12, 0), .8f) { Woodwork.Log.Drawn() },
            new SceneObject("Chips", Log + new Vector3(0, .3f, 0)) { new Particles { Style = Chips, IsEmitting = true } },
        };
    }
}
