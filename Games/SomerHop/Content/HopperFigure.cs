/*
 * Assembles the hopper as a physical body at his middle, with the visible figure hung below it on
 * a node at his feet. The body and its collider do the moving, while HopperPose, handed out to the
 * caller, turns and squashes only the feet node and what is under it.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>The player's own figure. It turns about its middle, so that is where its body is.</summary>
internal static class HopperFigure
{
    private const float Size = 1.06f, Tall = 1.5f, Wide = .44f;

    /// <summary>From the feet to the middle.</summary>
    public static readonly Vector3 LandOffset = new(0, .79f, 0);

    public static SceneObject Build(out HopperPose pose)
    {
        var figure = Figure.Create(Outfit.Player);
        (figure.Transform.LocalAngles, figure.Transform.LocalScale) = (new(0, 90, 0), new(Size));
        figure.Add(new PlayersHat());
        var head = figure.Find("Rig/Hips/Neck/Head")!;
        var mouth = new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0), scale: 0) { Faces.Gasp.Airy() };
        head.Add(mouth);
        var feet = new SceneObject("Feet", -LandOffset) { figure };
        pose = new HopperPose { Figure = figure, Feet = feet.Transform, Mouth = mouth.Transform };
        // On a low seat his middle starts at .55 + .79 = 1.34. The collider is centred .04 below
        // that and is 1.5 tall, so its lower side lies exactly at his feet.
        return new("Hopper", new Vector3(0, Stop.Low, 0) + LandOffset)
        {
            new Body { Locked = Axes.Turn | Axes.MoveZ, IsKinematic = true },
            new BoxCollider { Size = new(Wide, Tall, Wide), Centre = new(0, Tall / 2 - LandOffset.Y, 0) }, pose, feet,
        };
    }
}
