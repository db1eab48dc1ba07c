namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A soft body that is mostly a mouth: 1 across, looking along +z, so that its scale is its size. Heroes, bosses and small fry are all made
/// of it; <see cref="CreatureClips"/> move it.
/// <code>
/// Rig
///   Body                    Eyes, Shut Eyes, Crest, Eat Point, Hat Slot, Arm.L, Arm.R
///   Leg.BL, Leg.BR
/// </code>
/// </summary>
public static class Creature
{
    private static readonly Vector3 EyesAt = new(0, .93f, .235f);

    public static SceneObject Create(CreatureLook look, string name = "Creature")
    {
        var form = CreatureBody.FormOf(look.Build);
        var body = new SceneObject("Body")
        {
            CreatureBody.Of(look.Build).Drawn(look.Coat, look.Spots),
            new SceneObject("Eyes", EyesAt * form, angles: new(-18, 0, 0)) { CreatureParts.Eyes[Math.Clamp(look.Eyes, 1, 3) - 1].Drawn() },
            new SceneObject("Shut Eyes", EyesAt * form, new(-18, 0, 0), scale: 0)
            {
                CreatureParts.Lids[Math.Clamp(look.Eyes, 1, 3) - 1].Drawn(look.Coat)
            },
            new SceneObject("Eat Point", position: new Vector3(0, .58f, .28f) * form),
            new SceneObject("Hat Slot", new Vector3(0, .84f, -.16f) * form, new(-8, 0, 0), .62f),
            new SceneObject("Arm.R", position: new Vector3(.46f, .42f, .08f) * form) { CreatureParts.Arm.Drawn(look.Coat) },
            new SceneObject("Arm.L", position: new Vector3(-.46f, .42f, .08f) * form) { CreatureParts.LeftArm.Drawn(look.Coat) },
        };
        if (look.Crest != CreatureCrest.None)
            body.Add(new SceneObject("Crest", position: new Vector3(0, 1, 0) * form - Vector3.UnitY)
            {
                CreatureParts.CrestOf(look.Crest).Drawn(look.Coat, look.Spots)
            });
        return new SceneObject(name)
        {
            new SceneObject("Rig")
            {
                body, new SceneObject("Leg.BL", position: new(-.19f * form.X, 0, .10f),
                    angles: new(0, -14, 0)) { CreatureParts.Foot.Drawn(look.Coat) },
                new SceneObject("Leg.BR", position: new(.19f * form.X, 0, .10f), angles: new(0, 14, 0)) { CreatureParts.Foot.Drawn(look.Coat) },
            },
        };
    }
}
