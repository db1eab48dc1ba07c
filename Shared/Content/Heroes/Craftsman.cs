namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody who hammers at whatever lies before him, and shows us his face over it.</summary>
public static class Craftsman
{
    /// <summary>Degrees past us: so his hammer passes beside his face.</summary>
    private const float BesideFace = 25;

    public static SceneObject Create(Outfit outfit)
    {
        var figure = Figure.Create(outfit, "Craftsman");
        figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(new SceneObject("Hammer", scale: .8f) { Tools.Hammer.Drawn() });
        figure.Add(new ClipPlayer(FigureClips.Chop) { PlaysAtOnce = true });
        figure.Transform.LocalAngles = new(0, 180 - BesideFace, 0);
        return figure;
    }
}
