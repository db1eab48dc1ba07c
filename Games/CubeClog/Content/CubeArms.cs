/*
 * Gives a cube person arms that keep the colour of its body and wave on demand. Of builds one arm
 * for each entry of FigureParts.Sides, next to the component that moves them. Every frame OnUpdate
 * eases each arm towards waving or hanging, depending on Waving, which may change at any time.
 */
namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Two short arms in the colour of the suit: they hang, or one or both wave.</summary>
internal sealed class CubeArms : Component
{
    private const float Hanging = 16, Up = 130, Swing = 20, SwingPace = 11, Pace = 11, Still = .01f;

    private static readonly Vector3 Shoulder = new(.375f, .38f, .08f);

    private readonly List<MeshRenderer> arms = [];
    private readonly float[] raised = new float[FigureParts.Sides.Length];

    /// <summary>Whose arms they are.</summary>
    public required MeshRenderer Body { get; init; }

    /// <summary>How many of them wave.</summary>
    public int Waving { get; set; }

    public static SceneObject Of(MeshRenderer body, int waving = 0)
    {
        var both = new SceneObject("Arms") { new CubeArms { Body = body, Waving = waving } };
        foreach (int side in FigureParts.Sides)
            both.Add(new SceneObject("Arm", Shoulder with { X = side * Shoulder.X }, new(0, 0, side * Hanging)) { CubeFolk.Arm.Drawn(body.Colour) });
        return both;
    }

    /// <summary>
    /// Arms are found in the order in which Of added them, so arms[i] belongs to Sides[i].
    /// </summary>
    protected override void OnStarted() => Object.GetAllInChildren(arms);

    protected override void OnUpdate()
    {
        float swing = Swing * MathF.Sin(Clock.Time * SwingPace);
        for (int i = 0; i < arms.Count; i++)
        {
            var arm = arms[i];
            if (arm.Colour != Body.Colour) arm.Colour = Body.Colour;
            bool waves = i < Waving;
            if (!waves && raised[i] == 0) continue;
            float share = raised[i].Nearing(waves ? 1 : 0, Pace);
            // Easing only creeps towards 0, so the rest is cut off; a hanging arm can then be
            // skipped above.
            raised[i] = waves || share > Still ? share : 0;
            // Half raised, an arm stands at 73 degrees and swings by 10; fully raised, at 130 and
            // by 20.
            arm.Transform.LocalAngles = new(0, 0, FigureParts.Sides[i] * (float.Lerp(Hanging, Up, raised[i]) + swing * raised[i]));
        }
    }
}
