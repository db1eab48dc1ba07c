/*
 * Keeps a few clouds level with the camera and lets them circle slowly around their places. Build
 * adds the clouds before the component, which notes their places on start and from then on sets
 * them anew each frame from the camera's height alone, so they rest when it rests.
 */
namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Clouds over the horizon, from however high one sees them. They drift as one climbs, and stay clear of the town.</summary>
public sealed class Aloft : Component
{
    private const float Drifts = .06f, High = .9f, Wide = 1.1f;

    private static readonly (float X, float Y, float Z, float Size)[] Clouds =
        [(-6, 3.6f, 72, 2.8f), (6.4f, 7.4f, 78, 3.2f), (-4.4f, 13, 75, 3.4f)];

    private readonly List<Vector3> places = [];

    public required Transform View { get; init; }

    public static SceneObject Build(Transform view)
    {
        var sky = new SceneObject("Aloft");
        foreach (var (x, y, z, size) in Clouds) sky.Add(new SceneObject("Cloud", new Vector3(x, y, z), scale: size) { Nature.Cloud.Airy() });
        sky.Add(new Aloft { View = view });
        return sky;
    }

    protected override void OnStarted()
    {
        // The places are matched to the children by index, so no cloud may be removed or reordered
        // later.
        foreach (var thing in Object.Children) places.Add(thing.Transform.LocalPosition);
    }

    protected override void OnLateUpdate()
    {
        float height = View.Position.Y;
        Transform.Position = new(0, height, 0);
        for (int i = 0; i < places.Count; i++)
        {
            // One full circle takes about 105 units of climbing (2π / .06); i * 2 radians keep the
            // clouds out of step.
            var (sin, cos) = MathF.SinCos(height * Drifts + i * 2);
            Object.Children[i].Transform.LocalPosition = places[i] + new Vector3(cos * Wide, sin * High, 0);
        }
    }
}
