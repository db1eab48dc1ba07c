namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The hands that have held here, in their climbers' colours. The oldest melt away.</summary>
public sealed class Prints
{
    private const int Most = 60;

    private readonly Queue<SceneObject> left = new();

    public SceneObject Build(Rgba colour)
    {
        if (left.Count == Most) left.Dequeue().Destroy();
        var print = new SceneObject("Hand Print")
        {
            new Settling(), new SceneObject("Look", Vector3.Zero, scale: 1.1f) { ClimbMeshes.Print.Airy(colour) },
        };
        left.Enqueue(print);
        return print;
    }

    /// <summary>Lies on the ice, wherever the hand was.</summary>
    private sealed class Settling : Component
    {
        private const float Lift = .035f;

        protected override void OnStarted()
        {
            var place = Transform.Position;
            Transform.Position = place with { Z = IceWall.Face(place.X, place.Y) - Lift };
        }
    }
}
