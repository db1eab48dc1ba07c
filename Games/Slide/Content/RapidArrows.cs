namespace Quandrel.Sliding;

using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>The arrows on fast water. Those that the player has reached would lie before the lens: he no longer sees them.</summary>
public sealed class RapidArrows : Component
{
    private const float Reached = 3;

    /// <summary>How far down the flume each lies, and its mesh, which is in its place already.</summary>
    public required IReadOnlyList<(float Way, MeshRecipe Look)> All { get; init; }

    private Transform[] arrows = [];

    protected override void OnCreated()
    {
        arrows = new Transform[All.Count];
        for (int i = 0; i < arrows.Length; i++)
        {
            var arrow = new SceneObject("Arrow") { All[i].Look.Airy() };
            Object.Add(arrow);
            arrows[i] = arrow.Transform;
        }
    }

    protected override void OnLateUpdate()
    {
        if (!SlidePlayerController.Exists(out var rider)) return;
        float reached = rider.active && !rider.flying ? (float)rider.follower.Percent * Flume.Way.Length + Reached : 0;
        for (int i = 0; i < arrows.Length; i++) arrows[i].LocalScale = new(All[i].Way > reached ? 1 : 0);
    }
}
