namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The joints of the figure between hanging at a wall and flying to the other one.</summary>
public sealed class JumperPose(SceneObject figure)
{
    private const float Sideways = 50, TurnsToUs = .75f;

    /// <summary>A plunger that holds him is pressed together; on the way one sees all of its stick.</summary>
    private static readonly Vector3 Pressed = new(.8f, .62f, .8f), Stretched = new(1, 1.05f, 1);

    /// <summary>While he hangs he looks for a hold with his feet.</summary>
    private const float Kicks = 7, KickDegrees = 22, Waves = 5, WaveDegrees = 18, Aims = 94, Spread = 74;

    private readonly Transform body = figure.Transform, neck = Joint(figure, "Rig/Hips/Neck"), eyes = Joint(figure, "Rig/Hips/Neck/Head/Eyes/Pupils"),
        armLeft = Joint(figure, "Rig/Hips/Arm.L"), armRight = Joint(figure, "Rig/Hips/Arm.R"),
        cupLeft = Joint(figure, "Rig/Hips/Arm.L/Plunger"), cupRight = Joint(figure, "Rig/Hips/Arm.R/Plunger"),
        legLeft = Joint(figure, "Rig/Leg.L"), legRight = Joint(figure, "Rig/Leg.R");
    private readonly MeshRenderer mouth = figure.Find("Rig/Hips/Neck/Head/Mouth")!.Require<MeshRenderer>();

    public MeshRecipe Mouth { set => mouth.Mesh = value; }

    /// <summary>Where the small pupils point.</summary>
    public Vector2 Gaze { set => eyes.LocalPosition = new(value, 0); }

    /// <param name="facing">-1 looks to the left, 1 to the right; on the way from one to the other he shows his face.</param>
    /// <param name="air">0 hangs, 1 flies.</param>
    /// <param name="flail">0..1, for those who fall: they show their face, and reach up past it.</param>
    public void Show(float facing, float air, float flail, float time)
    {
        facing *= 1 - flail * TurnsToUs;
        float swing = MathF.Sin(time * 21) * flail, kick = MathF.Sin(time * Kicks) * KickDegrees * (1 - air);
        float wave = MathF.Sin(time * Waves) * WaveDegrees, free = (1 - air) * (1 - flail), left = free * Math.Clamp(-facing, 0, 1),
            right = free * Math.Clamp(facing, 0, 1);
        body.LocalAngles = new(0, 180 - Sideways * facing, 0);
        neck.LocalAngles = new(float.Lerp(-16, -8, air), 24 * facing, 0);
        // In the air both plungers reach for the wall ahead, one past either side of his chin.
        float far = (facing + 1) / 2;
        armLeft.LocalAngles = Vector3.Lerp(new(float.Lerp(-88, float.Lerp(-78, -104, far), air), 0, float.Lerp(-4, float.Lerp(6, -34, far), air)),
            new(swing * 24, 0, -118 - swing * 16), flail);
        armRight.LocalAngles = Vector3.Lerp(new(float.Lerp(-100, float.Lerp(-104, -78, far), air), 0, float.Lerp(4, float.Lerp(34, -6, far), air)),
            new(-swing * 24, 0, 118 - swing * 16), flail);
        cupLeft.LocalScale = cupRight.LocalScale = Vector3.Lerp(Pressed, Stretched, air * (1 - flail));
        // One plunger holds him; with the arm that is nearer to us he swings the other one over the alley.
        armLeft.LocalAngles = Vector3.Lerp(armLeft.LocalAngles, new(-20, 0, -Aims + wave), left);
        armRight.LocalAngles = Vector3.Lerp(armRight.LocalAngles, new(-20, 0, Aims - wave), right);
        // While he turns from one wall to the other, his face is free between them.
        float turns = (1 - flail) * MathF.Min(1, 2 * (1 - MathF.Abs(facing)));
        armLeft.LocalAngles = Vector3.Lerp(armLeft.LocalAngles, new(0, 0, -Spread), turns);
        armRight.LocalAngles = Vector3.Lerp(armRight.LocalAngles, new(0, 0, Spread), turns);
        legLeft.LocalAngles = new(float.Lerp(-62, 52, air) - swing * 50 + kick, 0, 0);
        legRight.LocalAngles = new(float.Lerp(-28, 18, air) + swing * 50 - kick, 0, 0);
    }

    /// <summary>On the sand, his legs before him, while everything turns round him.</summary>
    public void Sit(float time)
    {
        var (sin, cos) = MathF.SinCos(time * 3.2f);
        body.LocalAngles = new(0, 180, 0);
        neck.LocalAngles = new(cos * 7, 0, sin * 11);
        armLeft.LocalAngles = new(26, 0, -34);
        armRight.LocalAngles = new(26, 0, 34);
        legLeft.LocalAngles = new(-84, -14, 0);
        legRight.LocalAngles = new(-84, 14, 0);
    }

    private static Transform Joint(SceneObject figure, string path) => figure.Find(path)!.Transform;
}
