namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How puppets fight: stance, blows given and taken, and the end of it. Angles in degrees, times in shares of the clip.</summary>
public static class FightClips
{
    /// <summary>The moments at which a fist and a foot land.</summary>
    public const float PunchLands = .42f, KickLands = .59f;

    /// <summary>Between two blows they keep their distance.</summary>
    private static readonly Vector3 Apart = new(0, 0, -.24f), Hop = new(0, .05f, 0);

    private static readonly Vector3 LeftGuard = new(-100, 0, -8), RightGuard = new(-122, 0, 10);

    /// <summary>Fists before the chest, light on the feet.</summary>
    public static readonly Clip Guard = Soft("Guard", 1.1f, loops: true)
        .Turn("Arm.L", [(0, LeftGuard), (.5f, new(-108, 0, -8)), (1, LeftGuard)])
        .Turn("Arm.R", [(0, RightGuard), (.5f, new(-114, 0, 10)), (1, RightGuard)])
        .Turn("Hips", [(0, new(4, 8, 0)), (.5f, new(7, 4, 0)), (1, new(4, 8, 0))])
        .Move("Rig", [(0, Apart), (.25f, Apart + Hop), (.5f, Apart), (.75f, Apart + Hop), (1, Apart)])
        .Turn("Leg.L", [(0, new(-20, 0, 0)), (1, new(-20, 0, 0))])
        .Turn("Leg.R", [(0, new(18, 0, 0)), (1, new(18, 0, 0))]);

    /// <summary>Flexes both arms: come on, then.</summary>
    public static readonly Clip Boast = Soft("Boast", 1.6f, loops: true)
        .Turn("Arm.L", [(0, new(-20, 0, -118)), (.5f, new(-20, 0, -128)), (1, new(-20, 0, -118))])
        .Turn("Arm.R", [(0, new(-20, 0, 118)), (.5f, new(-20, 0, 128)), (1, new(-20, 0, 118))])
        .Turn("Head", [(0, new(-7, -6, 0)), (.5f, new(-7, 6, 0)), (1, new(-7, -6, 0))])
        .Move("Rig", [(0, default), (.5f, new(0, .06f, 0)), (1, default)]);

    /// <summary>Draws back for long, spins up, and hits with the whole body.</summary>
    public static Clip FinalKick() => Soft("Final Kick", 1.7f)
        .Move("Rig", [(0, Apart), (.34f, new(0, -.06f, -.5f)), (.5f, new(0, .3f, -.3f)), (.6f, new(0, .24f, .05f)),
            (.8f, new(0, .05f, 0)), (1, Apart)])
        .Turn("Rig", [(0, default), (.34f, new(10, -38, 0)), (.5f, new(-8, -10, 0)), (.6f, new(-24, 12, 0)), (.8f, new(-4, 4, 0)), (1, default)])
        .Turn("Leg.R", [(0, default), (.34f, new(52, 0, 0)), (.5f, new(30, 0, 0)), (.6f, new(-104, 0, 0)), (.74f, new(-96, 0, 0)), (1, default)])
        .Turn("Leg.L", [(0, default), (.34f, new(-14, 0, 0)), (.6f, new(22, 0, 0)), (1, default)])
        .Turn("Arm.L", [(0, LeftGuard), (.34f, new(-70, 0, -60)), (.6f, new(30, 0, -70)), (1, LeftGuard)])
        .Turn("Arm.R", [(0, RightGuard), (.34f, new(-60, 0, 70)), (.6f, new(50, 0, 60)), (1, RightGuard)])
        .Scale("Leg.R", [(0, Vector3.One), (.52f, Vector3.One), (.6f, new(1.25f, 1.5f, 1.25f)), (.8f, Vector3.One), (1, Vector3.One)]);

    public static readonly Clip
        ReceiveRight = Receive("Receive Right Punch", 1), ReceiveLeft = Receive("Receive Left Punch", -1), ReceiveKick = Receive("Receive Kick", 0);

    /// <summary>
    /// Backwards through the air, his face to whoever kicked him, one second long: the flight stretches it. His middle stays in its place.
    /// </summary>
    public static readonly Clip FlyBack = new Clip("Fly Back", 1)
        .Turn("Rig", [(0, default), (.12f, new(-28, 0, 0)), (1, new(-46, 0, 0))])
        .Move("Rig", [(0, default), (.12f, new(0, .06f, .22f)), (1, new(0, .14f, .34f))])
        .Turn("Arm.L", [(0, new(-90, 0, -30)), (.25f, new(-150, 0, -50)), (.5f, new(-110, 0, -20)), (.75f, new(-160, 0, -50)),
            (1, new(-120, 0, -30))])
        .Turn("Arm.R", [(0, new(-90, 0, 30)), (.25f, new(-110, 0, 20)), (.5f, new(-155, 0, 50)), (.75f, new(-110, 0, 20)), (1, new(-150, 0, 40))])
        .Turn("Leg.L", [(0, new(-40, 0, 0)), (.3f, new(-75, 0, 0)), (.6f, new(-30, 0, 0)), (1, new(-60, 0, 0))])
        .Turn("Leg.R", [(0, new(-60, 0, 0)), (.3f, new(-30, 0, 0)), (.6f, new(-75, 0, 0)), (1, new(-35, 0, 0))]);

    /// <summary>All strength gone. The code lays the body on its back; this keeps the head out of the road.</summary>
    public static readonly Clip Incapacitated = Soft("Incapacitated", .5f)
        .Move("Rig", [(0, default), (1, new(0, 0, .13f))])
        .Turn("Arm.L", [(0, new(-40, 0, -40)), (1, new(-8, 0, -74))])
        .Turn("Arm.R", [(0, new(-40, 0, 40)), (1, new(-8, 0, 74))])
        .Turn("Leg.L", [(0, default), (1, new(-6, -14, 0))])
        .Turn("Leg.R", [(0, default), (1, new(-6, 14, 0))])
        .Scale("Eyes", [(0, new Vector3(1, .1f, 1)), (1, Vector3.Zero)])
        .Scale("Shut Eyes", [(0, Vector3.Zero), (1, Vector3.One)]);

    /// <summary>Lands at <see cref="PunchLands"/>; games add to their copy what happens then.</summary>
    /// <param name="side">1 for the right fist, -1 for the left one.</param>
    public static Clip Punch(int side)
    {
        string arm = side > 0 ? "Arm.R" : "Arm.L", other = side > 0 ? "Arm.L" : "Arm.R";
        Vector3 guard = side > 0 ? RightGuard : LeftGuard, otherGuard = side > 0 ? LeftGuard : RightGuard;
        return Soft(side > 0 ? "Right Punch" : "Left Punch", .46f)
            .Turn(arm, [(0, guard), (.2f, new(-40, 0, side * 34)), (.42f, new(-93, 0, side * -16)), (.6f, new(-93, 0, side * -14)), (1, guard)])
            .Scale(arm, [(0, Vector3.One), (.22f, new(1, .85f, 1)), (.42f, new(1.2f, 1.5f, 1.2f)), (.7f, Vector3.One), (1, Vector3.One)])
            .Turn(other, [(0, otherGuard), (1, otherGuard)])
            .Turn("Hips", [(0, new(4, side * 8, 0)), (.2f, new(-4, side * 30, 0)), (.42f, new(16, side * -34, 0)), (1, new(4, 0, 0))])
            .Move("Rig", [(0, Apart), (.2f, Apart * 1.3f), (.42f, new(0, .02f, -.02f)), (1, Apart)])
            .Turn("Leg.L", [(0, new(-20, 0, 0)), (.42f, new(side > 0 ? -32 : 26, 0, 0)), (1, new(-20, 0, 0))])
            .Turn("Leg.R", [(0, new(18, 0, 0)), (.42f, new(side > 0 ? 26 : -32, 0, 0)), (1, new(18, 0, 0))]);
    }

    /// <param name="side">From which of the other one's fists it comes; 0 is straight into the belly.</param>
    private static Clip Receive(string name, int side) => Soft(name, .42f)
        .Turn("Hips", [(0, default), (.16f, new(side == 0 ? 26 : -20, side * 30, side * 10)), (1, new(4, 8, 0))], Ease.OutQuad)
        .Turn("Head", [(0, Figure.HeadTip), (.14f, new(side == 0 ? 16 : -26, side * 44, side * 16)), (1, Figure.HeadTip)], Ease.OutQuad)
        .Move("Rig", [(0, Apart), (.16f, Apart * 1.8f + Hop), (1, Apart)], Ease.OutQuad)
        .Scale("Head", [(0, Vector3.One), (.1f, new(1.12f, .84f, 1.05f)), (.4f, new(.97f, 1.05f, 1)), (1, Vector3.One)])
        .Turn("Arm.L", [(0, LeftGuard), (.2f, new(-50, 0, -40)), (1, LeftGuard)])
        .Turn("Arm.R", [(0, RightGuard), (.2f, new(-50, 0, 40)), (1, RightGuard)])
        .Turn("Leg.L", [(0, new(-20, 0, 0)), (1, new(-20, 0, 0))])
        .Turn("Leg.R", [(0, new(18, 0, 0)), (1, new(18, 0, 0))]);

    /// <summary>Glides over from whatever the fighter did before.</summary>
    private static Clip Soft(string name, float seconds, bool loops = false) => new(name, seconds, loops) { FadeIn = .08f };
}
