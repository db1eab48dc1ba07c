namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on what is drawn of a ball: once fired it comes out of its racer's blaster, swells and draws a tail behind it, so that one sees each shot
/// on its way.
/// </summary>
internal sealed class Comet : Component
{
    private const float Size = 1.45f, PerSecond = 16, Wide = .62f, Seconds = .16f;

    /// <summary>How soon it comes from the mouth of the blaster to where it flies.</summary>
    private const float Inwards = 10;

    private Trail? tail;

    public required Bullet Ball { get; init; }

    protected override void OnUpdate()
    {
        if (!Ball.IsFlying) return;
        if (tail == null)
        {
            var colour = Lanes.Colours[Ball.IdIndex];
            if (Scenes.FindAll<AimsAhead>().Find(racer => racer.Lane == Ball.IdIndex) is { } racer) Transform.Position = racer.Flash.Position;
            Object.Add(tail = new() { Width = Wide, Time = Seconds, Colour = Rgba.White.Fade(.7f), EndColour = colour.Fade(0) });
        }

        Transform.LocalScale = Transform.LocalScale.Nearing(new(Size), PerSecond);
        Transform.LocalPosition = Transform.LocalPosition.Nearing(Vector3.Zero, Inwards);
    }
}
