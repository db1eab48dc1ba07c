namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stands and breathes, or tucks in arms and legs and laughs, upside down. Landings squash it.</summary>
internal sealed class HopperPose : Component
{
    private const float Haste = 16, CalmsDown = 5, Stiff = 420, Soft = 15, CheersPerSecond = 1.9f;

    /// <summary>Where the figure looks: half towards whom it plays for, and in the air it laughs at him.</summary>
    private const float Laughing = 226, Aside = 138, Viewer = 215;

    /// <summary>Slower than this he neither rises nor falls.</summary>
    private const float Floats = 5;

    private static readonly Vector3 Away = Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, HopScene.Heading, 0));

    private float cheering = 1, tuck, squash, speed, height;
    private Transform[] limbs = [];

    public required SceneObject Figure { get; init; }
    public required Transform Feet { get; init; }
    public required Transform Mouth { get; init; }

    public bool IsInAir { get; set; }
    public bool IsCheering { get; set; }
    public bool IsLost { get; set; }

    /// <summary>Presses it together, or pulls it long below 0.</summary>
    public void Squash(float by) => speed += by * Stiff * .05f;

    protected override void OnCreated() => limbs =
    [
        .. new[] { "Leg.L", "Leg.R", "Hips/Arm.L", "Hips/Arm.R", "Hips/Neck", "Hips/Neck/Head/Eyes", "Hips/Neck/Head/Shut Eyes", "Hips" }
            .Select(part => Figure.Find("Rig/" + part)!.Transform),
    ];

    protected override void OnLateUpdate()
    {
        float delta = Clock.Delta, time = Clock.Time;
        tuck = tuck.Nearing(IsInAir ? 1 : 0, Haste);
        cheering = cheering.Nearing(IsCheering ? 1 : 0, CalmsDown);
        speed += (-Stiff * squash - Soft * speed) * delta;
        squash = Math.Clamp(squash + speed * delta, -.18f, .2f);
        float cheer = cheering * MathF.Abs(MathF.Sin(time * CheersPerSecond * MathF.PI)), flail = IsLost ? MathF.Sin(time * 26) * 40 : 0;
        Feet.LocalScale = new(1 + squash * .6f, 1 - squash, 1 + squash * .6f);
        var turn = Quaternion.Slerp(Quaternion.Identity, Cartwheel(), tuck);
        (Feet.LocalPosition, Feet.LocalRotation) = (Vector3.Transform(-HopperFigure.LandOffset + new Vector3(0, cheer * .45f, 0), turn), turn);

        limbs[0].LocalAngles = new(-95 * tuck + flail * .5f, 0, 0);
        limbs[1].LocalAngles = new(-70 * tuck - flail * .5f, 0, 0);
        float up = float.Lerp(tuck, 1.15f, IsLost ? 1 : cheering), breath = MathF.Sin(time * 2.4f);
        limbs[2].LocalAngles = new(-20 * up + flail, 0, float.Lerp(-17 - breath * 3, -115, up));
        limbs[3].LocalAngles = new(-20 * up - flail, 0, float.Lerp(17 + breath * 3, 115, up));
        Figure.Transform.LocalAngles = new(0, float.Lerp(float.Lerp(Aside, Viewer, cheering), Laughing, tuck), 0);
        limbs[4].LocalAngles = new(0, float.Lerp(42 * (1 - cheering), 8, tuck), 0);
        limbs[4].LocalScale = new Vector3(1, 1, 1) / Feet.LocalScale;     // a face stays a face
        limbs[7].LocalScale = new(1, 1 + breath * .012f, 1);
        // he looks where he leaps and where he lands, and shuts his eyes for joy between the two
        bool floats = MathF.Abs(Transform.Position.Y - height) < Floats * delta, laughs = tuck > .5f && floats && !IsLost || cheering > .5f;
        height = Transform.Position.Y;
        limbs[5].LocalScale = laughs ? Vector3.Zero : Vector3.One;
        limbs[6].LocalScale = laughs ? Vector3.One : Vector3.Zero;
        Mouth.LocalScale = new(MathF.Max(up, tuck));
    }

    /// <summary>Head over heels along the way we would see the back of his cap half of the time: he turns about our line of sight.</summary>
    private Quaternion Cartwheel()
    {
        var up = Transform.Up;
        return Quaternion.Inverse(Transform.Rotation) * Quaternion.CreateFromAxisAngle(Away, MathF.Atan2(-up.X, up.Y));
    }
}
