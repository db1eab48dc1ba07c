/*
 * Flies a butterfly along a wandering path and beats its wings. Butterfly builds the object with
 * two wings and hands their transforms to the component, which computes place and wing angle from
 * the clock alone; only the heading needs the frame before.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A butterfly that can't decide between the flowers below it.</summary>
internal sealed class Fluttering : Component
{
    private const float Around = .55f, Height = .75f, Beats = 13, Widest = 68, Flat = 12, Size = 1.25f;

    private static readonly Rgba[] Colours = [Palette.Orange, Palette.BlueLight, Palette.Violet, Palette.White];

    public required float Phase { get; init; }
    public required Transform Left { get; init; }
    public required Transform Right { get; init; }

    public static SceneObject Butterfly(float phase)
    {
        // A phase of 5.7 gives 5 % 4 = 1, so the phase chooses the colour as well as the place on
        // the path.
        var colour = Colours[(int)MathF.Abs(phase) % Colours.Length];
        SceneObject left = new("Left", new Transform { LocalScale = new(-1, 1, 1) }) { FrontGarden.Wing.Airy(colour) },
            right = new("Right") { FrontGarden.Wing.Airy(colour) };
        return new("Butterfly", scale: Size)
        {
            new Fluttering { Phase = phase, Left = left.Transform, Right = right.Transform }, left, right,
        };
    }

    protected override void OnUpdate()
    {
        float time = Clock.Time * .9f + Phase;
        var before = Transform.LocalPosition;
        // The unequal rates 1 and 1.37 keep the path from closing into a plain ring. The height
        // stays between .57 and .93.
        Transform.LocalPosition = new(Around * MathF.Sin(time), Height + .18f * MathF.Sin(time * 3.1f), Around * MathF.Sin(time * 1.37f + 1));
        var way = Transform.LocalPosition - before;
        // With X given first, flying towards +Z is 0 degrees and towards +X is 90.
        Transform.LocalAngles = new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
        // Swings between 12 and 68 degrees. Abs makes two beats of each sine wave and keeps the
        // wings from passing through the body.
        float wing = Flat + (Widest - Flat) * MathF.Abs(MathF.Sin(time * Beats));
        Left.LocalAngles = new(0, 0, -wing);
        Right.LocalAngles = new(0, 0, wing);
    }
}
