namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody who hammers at a log, and shows us his face.</summary>
internal static class Carpenter
{
    private const float Size = .56f;

    /// <summary>We look down on him, and his hammer passes beside his face.</summary>
    private static readonly Vector3 ToUs = new(-12, 180 - 28, 0);

    private static readonly Vector3 Behind = new(-.06f, 0, .16f), Log = new(.1f, 0, -.24f);

    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Play.Cube, Colours = [Palette.WoodLight, 0xFFDCA6, Palette.Wood], Size = .06f, Speed = 1.6f, Spread = 50, Gravity = 6, Life = .5f,
        Radius = .08f, Spin = 400, Rate = 7,
    };

    public static SceneObject Build(Outfit outfit)
    {
        var figure = Figure.Create(outfit);
        figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(new SceneObject("Hammer") { Tools.Hammer.Drawn() });
        figure.Add(new ClipPlayer(FigureClips.Chop) { PlaysAtOnce = true });
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles, figure.Transform.LocalScale) = (Behind, ToUs, new(Size));
        return new("Carpenter")
        {
            figure, new SceneObject("Log", Log, new(0, 12, 0), .8f) { Woodwork.Log.Drawn() },
            new SceneObject("Chips", Log + new Vector3(0, .3f, 0)) { new Particles { Style = Chips, IsEmitting = true } },
        };
    }
}
