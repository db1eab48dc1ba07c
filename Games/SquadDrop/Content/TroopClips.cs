/*
 * Builds the animators that move fighters. The first table, from Moves, drives the whole body:
 * gait, cheer, fall and blows. Those with a weapon get a second one, from Holds or written out for
 * the balloon, which poses the arms. One trigger works on both: the first table plays the blow
 * while the second goes from Held to Busy and back when that is done. Clips and tables are static
 * and initialised in the order of the text, so each must stay below those it uses, or it would be
 * built from null.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>How fighters stand, strike and fall. A second table lets the arms hold a weapon meanwhile.</summary>
internal static class TroopClips
{
    /// <summary>The seconds after which blows land and shots leave.</summary>
    public const float PunchLands = .15f, SwingLands = .3f, ShotLeaves = FigureClips.ShotLeaves * 1.1f, ThrowLeaves = FigureClips.ThrowLeaves * .8f,
        SmashLands = .72f;

    /// <summary>The trigger of a blow with the spade.</summary>
    private const string Swing = "Swing";

    /// <summary>
    /// Each word serves as trigger, as state in Moves and as the use that ends Held in the second
    /// table. NamesOf hands the same words to callers, so all of them must match.
    /// </summary>
    private const string Shoot = "Shoot", Throw = "Throw", Smash = "Smash";

    /// <summary>
    /// How the arms hang at rest, mirrored. SwingClip and SmashClip begin and end here, so that a
    /// blow leaves no arm askew. Must stand above both clips: read too early, these would still be
    /// zero.
    /// </summary>
    private static readonly Vector3 Right = new(0, 0, 17), Left = new(0, 0, -17);

    /// <summary>A spade from over the shoulder.</summary>
    private static readonly Clip SwingClip = new Clip(Swing, .6f) { FadeIn = .06f }
        .Turn("Arm.R", [(0, Right), (.28f, new(-165, 0, 58)), (.5f, new(-38, 0, -8)), (.68f, new(-44, 0, -6)), (1, Right)], Ease.InOutSine)
        .Scale("Arm.R", [(0, Vector3.One), (.3f, new(1, 1.2f, 1)), (.5f, new(1.1f, 1.5f, 1.1f)), (1, Vector3.One)])
        .Turn("Arm.L", [(0, Left), (.28f, new(-24, 0, -8)), (.5f, new(30, 0, -30)), (1, Left)])
        .Turn("Hips", [(0, default), (.28f, new(-10, 20, 0)), (.5f, new(20, -20, 0)), (1, default)])
        .Turn("Leg.L", [(0, default), (.5f, new(-20, 0, 0)), (1, default)]).Turn("Leg.R", [(0, default), (.5f, new(16, 0, 0)), (1, default)]);

    /// <summary>Rises on the toes, with the hammer in both hands, and brings all of it down.</summary>
    private static readonly Clip SmashClip = new Clip(Smash, 1.2f) { FadeIn = .1f }
        .Turn("Arm.R", [(0, Right), (.42f, new(-186, 0, 10)), (.52f, new(-190, 0, 10)), (.6f, new(-44, 0, -14)), (.78f, new(-48, 0, -14)),
            (1, Right)])
        .Turn("Arm.L", [(0, Left), (.42f, new(-186, 0, -10)), (.52f, new(-190, 0, -10)), (.6f, new(-44, 0, 14)), (.78f, new(-48, 0, 14)), (1, Left)])
        .Scale("Arm.R", [(0, Vector3.One), (.42f, new(1, 1.5f, 1)), (.6f, new(1.1f, 1.5f, 1.1f)), (1, Vector3.One)])
        .Scale("Arm.L", [(0, Vector3.One), (.42f, new(1, 1.5f, 1)), (.6f, new(1.1f, 1.5f, 1.1f)), (1, Vector3.One)])
        .Turn("Hips", [(0, default), (.42f, new(-16, 0, 0)), (.52f, new(-18, 0, 0)), (.6f, new(30, 0, 0)), (.78f, new(28, 0, 0)), (1, default)])
        .Move("Rig", [(0, default), (.42f, new(0, .05f, -.06f)), (.54f, new(0, .22f, 0)), (.6f, default), (1, default)])
        .Scale("Rig", [(0, Vector3.One), (.58f, new(.97f, 1.05f, .97f)), (.64f, new(1.08f, .88f, 1.08f)), (.8f, Vector3.One), (1, Vector3.One)]);

    /// <summary>Off his feet, on his back; physics does the rest.</summary>
    private static readonly Clip Knocked = new Clip("Knocked", .4f) { FadeIn = .06f }
        .Turn("Arm.L", [(0, new(-60, 0, -60)), (.4f, new(-150, 0, -50)), (1, new(-10, 0, -80))])
        .Turn("Arm.R", [(0, new(-60, 0, 60)), (.4f, new(-120, 0, 40)), (1, new(-10, 0, 80))])
        .Turn("Leg.L", [(0, new(-30, 0, 0)), (.5f, new(-60, 0, 0)), (1, new(-8, -12, 0))])
        .Turn("Leg.R", [(0, new(-10, 0, 0)), (.5f, new(-20, 0, 0)), (1, new(-8, 12, 0))])
        .Turn("Hips", [(0, default), (1, default)]).Turn("Head", [(0, Figure.HeadTip), (.3f, new(20, 20, 12)), (1, Figure.HeadTip)])
        .Scale("Eyes", [(0, new Vector3(1, .1f, 1)), (1, Vector3.Zero)]).Scale("Shut Eyes", [(0, Vector3.Zero), (1, Vector3.One)]);

    /// <summary>
    /// Each pose has the same key at 0 and at 1, so it stays still and loops without a seam.
    /// Overhead also keeps the balloon at full size, which the Busy state of HoldsBalloon shrinks
    /// to nothing for a while.
    /// </summary>
    private static readonly Clip
        Raised = Hold("Spade").Turn("Arm.R", [(0, new(-64, 0, 22)), (1, new(-64, 0, 22))]),
        BowDrawn = Hold("Bow").Turn("Arm.L", [(0, new(-86, -20, -20)), (1, new(-86, -20, -20))])
            .Scale("Arm.L", [(0, new Vector3(1, 1.3f, 1)), (1, new Vector3(1, 1.3f, 1))])
            .Turn("Arm.R", [(0, new(-88, 0, 4)), (1, new(-88, 0, 4))]),
        Overhead = Hold("Balloon").Turn("Arm.R", [(0, new(-172, 0, -14)), (1, new(-172, 0, -14))])
            .Turn("Arm.L", [(0, new(-172, 0, 14)), (1, new(-172, 0, 14))])
            .Scale("Arm.R", [(0, new Vector3(1, 1.9f, 1)), (1, new Vector3(1, 1.9f, 1))])
            .Scale("Arm.L", [(0, new Vector3(1, 1.9f, 1)), (1, new Vector3(1, 1.9f, 1))])
            .Scale("Balloon", [(0, 1), (1, 1)]),
        TwoHanded = Hold("Hammer").Turn("Arm.R", [(0, new(-104, 0, 34)), (1, new(-104, 0, 34))]);

    /// <summary>
    /// The seconds given to Holds say how long the arms are free for the blow: .6 and 1.2 are the
    /// lengths of SwingClip and SmashClip, and a change there belongs here too. The balloon has its
    /// own table because its Busy must also hide what was thrown: of 1.4 seconds it is whole until
    /// .29 (.41 s), gone from .3 (.42 s) to .8 (1.12 s), and then grows back to full size at the
    /// end.
    /// </summary>
    private static readonly StateTable
        Fists = Moves(FigureClips.Run), Spade = Moves(FigureClips.Walk), Slow = Moves(FigureClips.Walk), Still = Moves(FigureClips.Idle),
        HoldsSpade = Holds("Spade", Raised, Swing, .6f), HoldsBow = Holds("Bow", BowDrawn, Shoot, 1.1f),
        HoldsHammer = Holds("Hammer", TwoHanded, Smash, 1.2f),
        HoldsBalloon = new StateTable().Add("Free").Add("Held", Overhead)
            .Add("Busy", new Clip("New Balloon", 1.4f).Scale("Balloon", [(0, 1), (.29f, 1), (.3f, 0), (.8f, 0), (1, 1)], Ease.OutBack))
            .Go("Free", "Held", When.On("Balloon"), When.Off("Incapacitated")).Go("Held", "Busy", When.Trigger(Throw)).Go("Busy", "Held", When.Done)
            .GoFromAny("Free", When.On("Incapacitated"));

    /// <summary>The switch that puts the weapon into his hands, and the trigger that uses it. Runners have neither.</summary>
    public static (string Weapon, string Attack) NamesOf(Troop troop) => troop switch
    {
        Troop.Fighter => ("Spade", Swing),
        Troop.Archer => ("Bow", Shoot),
        Troop.Bomber => ("Balloon", Throw),
        Troop.Giant => ("Hammer", Smash),
        _ => ("", ""),
    };

    /// <summary>
    /// Each call makes a new animator, but over the shared static tables: Slow serves archers,
    /// bombers and giants alike, so a change to it touches all three. Whoever has no case of his
    /// own, as the runner, gets fists and no second table.
    /// </summary>
    public static Animator AnimatorOf(Troop troop) => troop switch
    {
        Troop.Fighter => new(Spade, HoldsSpade),
        Troop.Archer => new(Slow, HoldsBow),
        Troop.Bomber => new(Slow, HoldsBalloon),
        Troop.Giant => new(Slow, HoldsHammer),
        _ => new(Fists),
    };

    /// <summary>An archer who never leaves his post.</summary>
    public static Animator Sentry() => new(Still, HoldsBow);

    /// <summary>
    /// Only the gait differs between the tables made here. Cheer is entered from Idle alone, so
    /// whoever moves must first stop. Fallen names no next state, and so does not lead back to Idle
    /// when its clip ends.
    /// </summary>
    private static StateTable Moves(Clip gait)
    {
        var table = new StateTable().Add("Idle", FigureClips.Idle).Add("Go", gait, speedBy: "Move Speed").Add("Cheer", FigureClips.Cheer)
            .Add("Fallen", Knocked)
            .Go("Idle", "Go", When.On("moving")).Go("Go", "Idle", When.Off("moving")).Go("Idle", "Cheer", When.On("Cheer"))
            .GoFromAny("Fallen", When.Trigger("Take Damage"), When.On("Incapacitated"));
        // Every table gets all the blows, also those that its fighter has no weapon for, so tables
        // differ in nothing but gait. A blow can start from any state by the trigger of its own
        // name. It ends in Idle, or is cut short by Go as soon as "moving" is on: who strikes has
        // to stand.
        foreach (var (name, clip) in ((string, Clip)[])[("Right Punch", FigureClips.PunchRight), ("Left Punch", FigureClips.PunchLeft),
            (Swing, SwingClip),
            (Shoot, FigureClips.Shoot), (Throw, FigureClips.Throw), (Smash, SmashClip)])
            table.Add(name, clip, next: "Idle").Go(name, "Go", When.On("moving")).GoFromAny(name, When.Trigger(name));
        return table;
    }

    /// <summary>Held until it is used, and by nobody who has fallen.</summary>
    private static StateTable Holds(string weapon, Clip held, string use, float seconds) => new StateTable().Add("Free").Add("Held", held)
        .Add("Busy", new Clip("Busy", seconds))
        .Go("Free", "Held", When.On(weapon), When.Off("Incapacitated")).Go("Held", "Busy", When.Trigger(use)).Go("Busy", "Held", When.Done)
        .GoFromAny("Free", When.On("Incapacitated"));

    /// <summary>
    /// The word only names the clip. What switches the pose on is the weapon given to Holds, or the
    /// "Balloon" switch in HoldsBalloon.
    /// </summary>
    private static Clip Hold(string weapon) => new($"Holds {weapon}", 1, loops: true);
}
