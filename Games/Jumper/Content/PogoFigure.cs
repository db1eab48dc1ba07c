namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The player on a pogo stick. The stick's foot is the model's place.</summary>
public static class PogoFigure
{
    private const float Back = -.28f, Middle = .95f;

    private static readonly Vector3 Left = new(-68, 0, -8), Right = new(-68, 0, 8);

    /// <summary>We look at him from above, and his cap has a wide brim.</summary>
    private static readonly Vector3 Up = new(-18, 0, 0);

    private static readonly Clip Rest = Held(new("Idle", 1.2f, loops: true) { FadeIn = .1f })
        .Turn("Flip", [(0, Vector3.Zero)]).Turn("Neck", [(0, new(-8, 0, -3)), (.5f, new(-11, 0, 3)), (1, new(-8, 0, -3))]);

    /// <summary>All of him trembles.</summary>
    private static readonly Clip Charge = Held(new("Charge Jump", .12f, loops: true)).Turn("Flip",
        [(0, new(6, 0, -1.2f)), (.5f, new(6, 0, 1.2f)), (1, new(6, 0, -1.2f))]).Turn("Neck", [(0, Up)]);

    /// <summary>A wild swing, but no somersault: that would show us nothing but his soles.</summary>
    private static readonly Clip Leap = Held(new("Jump", .5f)).Turn("Flip",
        [(0, Vector3.Zero), (.25f, new(0, 0, -24)), (.65f, new(0, 0, 20)), (1, Vector3.Zero)]).Turn("Neck", [(0, Up)]);

    private static readonly Clip Lost = new Clip("Dead", .34f, loops: true)
        .Turn("Arm.L", [(0, new(-150, 0, -20)), (.5f, new(-190, 0, -50)), (1, new(-150, 0, -20))])
        .Turn("Arm.R", [(0, new(-190, 0, 50)), (.5f, new(-150, 0, 20)), (1, new(-190, 0, 50))])
        .Turn("Flip", [(0, new(0, 0, -8)), (.5f, new(0, 0, 8)), (1, new(0, 0, -8))]);

    private static readonly StateTable Moves = new StateTable().Add("Idle", Rest).AddWhile("Dead", Lost).AddWhile("Charge Jump",
        Charge).AddTriggered("Jump", Leap, "Idle");

    public static SceneObject Build(out PogoSpring spring)
    {
        var figure = Figure.Create(Outfit.Player);
        figure.Transform.LocalPosition = new(0, 0, Back);
        figure.Find("Rig/Hips/Arm.L")!.Transform.LocalAngles = Left;
        figure.Find("Rig/Hips/Arm.R")!.Transform.LocalAngles = Right;
        Faces.Frighten(figure, 0, -.035f, Faces.Tongue);
        var rider = new SceneObject("Rider") { RiverMeshes.Pogo.Drawn(), figure };
        var coil = new SceneObject("Spring") { RiverMeshes.Spring.Drawn() };
        spring = new PogoSpring
        {
            Coil = coil.Transform, Rider = rider.Transform, Mouth = figure.Find("Rig/Hips/Neck/Head/Mouth")!.Require<MeshRenderer>()
        }.AtRest();
        // it turns about his middle
        return new("Model")
        {
            new Animator(Moves), spring,
            new SceneObject("Flip", new Vector3(0, Middle, 0)) { new SceneObject("Stand", new Vector3(0, -Middle, 0)) { coil, rider } },
        };
    }

    /// <summary>Both hands on the bar.</summary>
    private static Clip Held(Clip clip) => clip.Turn("Arm.L", [(0, Left)]).Turn("Arm.R", [(0, Right)]);
}
