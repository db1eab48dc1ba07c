namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stands and breathes, or tucks in arms and legs and laughs, upside down. Landings squash it.</summary>
internal sealed class HopperPose : Component
{
    private const float Haste = 16, CalmsDown = 5, Stiff = 420, Soft = 15, CheersPerSecond = 1.9f;

    /// <summary>Where the figure looks, from where we look: half towards whom it plays for, and in the air it laughs at him.</summary>
    private const float Laughing = 168, Aside = 80, Viewer = 157;

    private const float CheerHeight = .45f;

    /// <summary>Whoever has won turns over once more after so many hops, for joy.</summary>
    private const int HopsBetween = 3;
    private const float EncoreHeight = .95f, Encore = SomerHopPlayer.JUMP_SECONDS + HopsBetween / CheersPerSecond;

    /// <summary>Slower than this he neither rises nor falls.</summary>
    private const float Floats = 5;

    private float cheering = 1, tuck, squash, speed, height;

    /// <summary>Radians by which he is seen turned over; how far he and his body were when he leapt, and how much of the leap is done.</summary>
    private float roll, rollBefore, bodyBefore, leapt;

    private float joy = SomerHopPlayer.JUMP_SECONDS;
    private Transform[] limbs = [];

    public required SceneObject Figure { get; init; }
    public required Transform Feet { get; init; }
    public required Transform Mouth { get; init; }

    public bool IsInAir { get; set; }
    public bool IsCheering { get; set; }
    public bool HasWon { get; set; }
    public bool IsLost { get; set; }

    /// <summary>
    /// His body turns once with every leap, wherever it begins, and lies on its side where a second one in the air ends. One sees him come round to
    /// his feet.
    /// </summary>
    public void Leap() => (rollBefore, bodyBefore, leapt) = (MathF.IEEERemainder(roll, MathF.Tau), BodyRoll, 0);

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
        if (HasWon) joy = (joy + delta) % Encore;
        float encore = joy / SomerHopPlayer.JUMP_SECONDS;
        bool turnsAgain = HasWon && encore < 1;
        tuck = tuck.Nearing(IsInAir || turnsAgain ? 1 : 0, Haste);
        cheering = cheering.Nearing(IsCheering ? 1 : 0, CalmsDown);
        speed += (-Stiff * squash - Soft * speed) * delta;
        squash = Math.Clamp(squash + speed * delta, -.18f, .2f);
        float beat = (HasWon ? joy - SomerHopPlayer.JUMP_SECONDS : time) * CheersPerSecond;
        float hop = turnsAgain ? EncoreHeight * 4 * encore * (1 - encore) : CheerHeight * cheering * MathF.Abs(MathF.Sin(beat * MathF.PI));
        float flail = IsLost ? MathF.Sin(time * 26) * 40 : 0;
        Feet.LocalScale = new(1 + squash * .6f, 1 - squash, 1 + squash * .6f);
        leapt = MathF.Min(1, leapt + delta / SomerHopPlayer.JUMP_SECONDS);
        roll = IsLost ? BodyRoll : IsInAir ? BodyRoll - bodyBefore + rollBefore * (1 - leapt)
            : turnsAgain ? -MathF.Tau * encore : MathF.IEEERemainder(roll, MathF.Tau).Nearing(0, Haste);
        float heading = Angles3.From(Stage.Current.Camera.Rotation).Y;
        var turn = Quaternion.Slerp(Quaternion.Identity, Cartwheel(heading), IsLost ? tuck : 1);
        (Feet.LocalPosition, Feet.LocalRotation) = (Vector3.Transform(-HopperFigure.LandOffset, turn) + new Vector3(0, hop, 0), turn);

        limbs[0].LocalAngles = new(-95 * tuck + flail * .5f, 0, 0);
        limbs[1].LocalAngles = new(-70 * tuck - flail * .5f, 0, 0);
        float up = float.Lerp(tuck, 1.15f, IsLost ? 1 : cheering), breath = MathF.Sin(time * 2.4f);
        limbs[2].LocalAngles = new(-20 * up + flail, 0, float.Lerp(-17 - breath * 3, -115, up));
        limbs[3].LocalAngles = new(-20 * up - flail, 0, float.Lerp(17 + breath * 3, 115, up));
        Figure.Transform.LocalAngles = new(0, heading + float.Lerp(float.Lerp(Aside, Viewer, cheering), Laughing, tuck), 0);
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

    private float BodyRoll
    {
        get
        {
            var up = Transform.Up;
            return MathF.Atan2(-up.X, up.Y);
        }
    }

    /// <summary>Head over heels along the way we would see the back of his cap half of the time: he turns about our line of sight.</summary>
    private Quaternion Cartwheel(float heading) => Quaternion.Inverse(Transform.Rotation)
        * Quaternion.CreateFromAxisAngle(Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, heading, 0)), roll);
}
