namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Puts a pet together: 0.75 tall, looking along +z. All kinds have the same joints, so one set of clips moves them all.
/// <code>
/// Rig
///   Body                    Head, Tail, Wing.L, Wing.R
///   Leg.FL, Leg.FR, Leg.BL, Leg.BR
/// </code>
/// </summary>
public static class Pet
{
    public static SceneObject Create(PetKind kind, Rgba? coat = null, string name = "Pet")
    {
        var colour = coat ?? kind.Coat;
        var body = new SceneObject("Body", kind.BodyAt)
        {
            Drawn(kind.Body),
            new SceneObject("Head", kind.HeadAt, angles: new(-7, 0, 0))
            {
                Drawn(kind.Head),
                new SceneObject("Eyes", kind.EyesAt) { Drawn(kind.Eyes) },
                new SceneObject("Shut Eyes", kind.EyesAt, scale: 0) { Drawn(PetParts.ShutEyes) },
            },
        };
        if (kind.Tail is { } tail) body.Add(new SceneObject("Tail", kind.TailAt) { Drawn(tail) });
        if (kind.LeftWing is { } left) body.Add(new SceneObject("Wing.L", kind.WingAt with { X = -kind.WingAt.X }) { Drawn(left) });
        if (kind.RightWing is { } right) body.Add(new SceneObject("Wing.R", kind.WingAt) { Drawn(right) });

        var rig = new SceneObject("Rig") { body };
        if (kind.HasForepaws)
        {
            rig.Add(Leg("Leg.FL", -1, 1));
            rig.Add(Leg("Leg.FR", 1, 1));
        }

        rig.Add(Leg("Leg.BL", -1, -1));
        rig.Add(Leg("Leg.BR", 1, -1));
        return new SceneObject(name) { rig };

        SceneObject Leg(string joint, int side, int end) =>
            new(joint, position: new(side * kind.Stance.X, .15f, end * kind.Stance.Y)) { Drawn(kind.Paw) };

        MeshRenderer Drawn(MeshRecipe mesh) => mesh.Drawn(colour, kind.Second);
    }
}
