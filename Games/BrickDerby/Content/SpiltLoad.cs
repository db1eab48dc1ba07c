namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The tower of somebody who was too late: it comes down around him, and one brick stays on his helmet.</summary>
internal static class SpiltLoad
{
    private const float Height = .5f, Seconds = .4f, Between = .07f;

    /// <summary>From behind his back, not past his face.</summary>
    private static readonly Vector3 Back = new(0, .3f, .9f);

    /// <summary>Where the bricks come to rest, from the place he sits on, and how they are turned. The first is his seat.</summary>
    private static readonly (Vector3 Place, float Turn)[] Bricks =
    [
        (default, 6), (new(-1.05f, 0, .25f), 32), (new(-.95f, 0, -.5f), -20), (new(-1, Moon.BrickHigh, -.1f), 12), (new(1.05f, 0, .1f), -34),
        (new(.8f, 0, -.6f), 16), (new(-.1f, 0, -.85f), -8), (new(1.1f, Moon.BrickHigh, 0), 20),
    ];

    /// <param name="crown">How high the top of his helmet is.</param>
    public static void Drop(Scene scene, Vector3 place, float crown, Rgba colour)
    {
        var top = place + new Vector3(0, crown, 0);
        for (int i = 0; i < Bricks.Length; i++) Drop(scene, place + Back, place + Bricks[i].Place, new(0, Bricks[i].Turn, 0), colour, i * Between);
        Drop(scene, top + Vector3.UnitY, top, new(0, 24, -9), colour, Bricks.Length * Between);
    }

    private static void Drop(Scene scene, Vector3 from, Vector3 to, Vector3 angles, Rgba colour, float longer)
    {
        var brick = new SceneObject("Spilt Brick", from, angles) { Moon.Brick.Drawn(colour) };
        scene.Add(brick);
        brick.Transform.TweenJump(to, Height, Seconds + longer);
    }
}
