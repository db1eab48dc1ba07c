/*
 * Works out the whole pose from the clock in each update, so no error builds up between frames.
 * Gull nests the bird under a root that stays in place, and the component on that root moves the
 * bird and its wings in local space.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A gull that sails in wide circles over its place, and beats its wings now and then.</summary>
public sealed class Circling : Component
{
    private const float Height = 3.4f, Lean = 24, PerSecond = .55f, Beats = 9, Rest = .28f;

    public required Transform Bird { get; init; }
    public required Transform Left { get; init; }
    public required Transform Right { get; init; }
    public float Radius { get; init; } = 3;
    /// <summary>
    /// In radians, added to the angle; the quick wing stroke ignores it and keeps time with the
    /// clock.
    /// </summary>
    public float Phase { get; init; }

    public static SceneObject Gull(Vector3 over, float radius, float phase)
    {
        SceneObject left = new("Left", position: new(-.08f, .04f, 0)) { Waves.GullWing.Airy() },
            right = new("Right", position: new(.08f, .04f, 0)) { Waves.GullWing.Airy() };
        // Mirrors the wing mesh across x, which is why the wings below turn by opposite angles to
        // rise together.
        left.Transform.LocalScale = new(-1, 1, 1);
        var bird = new SceneObject("Bird", scale: 1.3f) { Waves.FlyingGull.Airy(), left, right };
        return new SceneObject("Gull", over)
        {
            new Circling { Bird = bird.Transform, Left = left.Transform, Right = right.Transform, Radius = radius, Phase = phase }, bird,
        };
    }

    protected override void OnUpdate()
    {
        // Zero while the sine is at most .28, so the wings rest at 8 degrees; at its peak of .72
        // they swing 32.4 degrees either way.
        float angle = Clock.Time * PerSecond + Phase, beat = MathF.Max(0, MathF.Sin(angle * 1.7f) - Rest);
        var (sin, cos) = MathF.SinCos(angle);
        Bird.LocalPosition = new(cos * Radius, Height + .3f * MathF.Sin(angle * 1.3f), sin * Radius * .7f);
        Bird.LocalAngles = new(0, -angle * (180 / MathF.PI), Lean);
        float wing = 8 + beat * 45 * MathF.Sin(Clock.Time * Beats * 2);
        Left.LocalAngles = new(0, 0, -wing);
        Right.LocalAngles = new(0, 0, wing);
    }
}
