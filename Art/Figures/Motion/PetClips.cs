/*
 * Turns time into poses for pets and ties the everyday clips into an animator. Pet builds a clip
 * from a formula and the joint names in Parts; the formula gets the joints in that order, and the
 * small helpers at the end reach them by fixed index. Names and indices must therefore change
 * together. The gaits give Walk and Run their length, leg angles and ground speed, and Moves
 * switches between Idle, Walk, Run and Happy. Static fields are set from top to bottom, so gaits
 * and Parts stand above the clips, and the clips above Moves.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

/// <summary>How all pets move; a part that a kind lacks is left out.</summary>
public static partial class PetClips
{
    /// <summary>
    /// Legs and ground speed come from the same gait, so a change here keeps paws and movement in
    /// step.
    /// </summary>
    private static readonly Gait WalkGait = new(.46f, .15f, .105f, .5f), RunGait = new(.36f, .15f, .13f, .28f);

    /// <summary>
    /// The names are those that Pet.Create gives its objects. Indices 7 to 10 must stay the legs,
    /// in this order, because Leg counts on from 7; "Shut Eyes" is number 11.
    /// </summary>
    private static readonly string[] Parts = ["Rig", "Body", "Head", "Eyes", "Tail", "Wing.L", "Wing.R", "Leg.FL", "Leg.FR", "Leg.BL", "Leg.BR",
        "Shut Eyes"];

    /// <summary>The ground speeds at which the paws don't slide, for a pet of scale 1.</summary>
    public static float WalkSpeed => WalkGait.Speed;
    public static float RunSpeed => RunGait.Speed;

    /// <summary>Breathes, tilts its head at something interesting, and the tail is always busy.</summary>
    public static readonly Clip Idle = Pet("Idle", 4.8f, true, static (parts, t) =>
    {
        // Curious rises from 2.4 to 2.65 s, holds, and is back at 0 by 4.0 s; before that Rise
        // clamps it to 0. The waves here fit a whole number of times into 4.8 s.
        float breath = Wave(t, 2.4f), curious = Held(t - 2.4f, 1.6f, .25f);
        Set(parts, hop: 0, pitch: 0, stretch: 1 + breath * .015f);
        Head(parts, breath * 1.5f - curious * 4, Wave(t, 4.8f) * 7, curious * 17);
        // Each Blink is 1 away from its own moment, so the smaller one keeps both. The first
        // begins at 1.045 s and ends at 1.155 s.
        Eyes(parts, MathF.Min(Blink(t, 1.1f), Blink(t, 4.3f)));
        Tail(parts, Wave(t, .6f) * 18, 0);
        Wings(parts, 4 + breath * 4);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, 0);
    });

    public static readonly Clip Walk = Pet("Walk", WalkGait.Period, true, static (parts, t) =>
    {
        float phase = t / WalkGait.Period;
        // The absolute sine bobs twice per period, once for each diagonal pair: highest at phase 0
        // and .5, lowest at .25 and .75.
        Set(parts, MathF.Abs(MathF.Sin((phase - .25f) * MathF.Tau)) * .025f, Wave(t, WalkGait.Period / 2) * 2, 1, roll: Wave(t, WalkGait.Period) * 4);
        Head(parts, Wave(t, WalkGait.Period / 2, .2f) * 3, Wave(t, WalkGait.Period) * 3, 0);
        Eyes(parts, 1);
        Tail(parts, Wave(t, WalkGait.Period) * 26, 0);
        Wings(parts, 10 + Wave(t, WalkGait.Period / 2) * 10);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, WalkGait.At(phase + (leg is 0 or 3 ? 0 : .5f)).Angle);       // diagonal legs together
    });

    /// <summary>A gallop: forelegs, then hind legs, ears in the wind.</summary>
    public static readonly Clip Run = Pet("Run", RunGait.Period, true, static (parts, t) =>
    {
        float phase = t / RunGait.Period;
        // Max keeps the body down for half of the period; it is in the air from phase .1 to .6.
        Set(parts, MathF.Max(0, Wave(t, RunGait.Period, -.1f)) * .10f, Wave(t, RunGait.Period, .15f) * 9, 1 + Wave(t, RunGait.Period) * .05f);
        Head(parts, -Wave(t, RunGait.Period, .15f) * 8, 0, 0);
        Eyes(parts, 1);
        Tail(parts, Wave(t, RunGait.Period) * 14, -24);
        Wings(parts, 34 + Wave(t, RunGait.Period) * 28);
        // The offsets are 0 and .07 for the forelegs, .42 and .49 for the hind legs, so no two
        // legs move quite together.
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, RunGait.At(phase + (leg < 2 ? 0 : .42f) + leg % 2 * .07f).Angle);
    });

    /// <summary>Hops on the spot and closes its eyes; the tail goes round.</summary>
    public static readonly Clip Happy = Pet("Happy", .8f, true, static (parts, t) =>
    {
        // Two hops of .4 s each. The side changes at .4 s, just when hop is 0, so the lean doesn't
        // jump. Squash is 1 on the ground and gone from a hop of .35.
        float hop = MathF.Abs(Wave(t, .8f)), squash = MathF.Max(0, .35f - hop) / .35f, way = t < .4f ? 1 : -1;
        Set(parts, hop * .17f, -hop * 9, 1 + hop * .06f - squash * .10f, roll: way * hop * 7);
        Head(parts, -hop * 10, way * hop * 9, way * hop * 8);
        Eyes(parts, hop > .35f ? 0 : 1);
        // Wag and lift are a quarter period apart, which makes a circle out of two swings.
        Tail(parts, Wave(t, .2f) * 36, Wave(t, .2f, .25f) * 12);
        Wings(parts, 30 + Wave(t, .2f) * 32);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, hop * (leg < 2 ? -30 : 26));
    });

    /// <summary>Curled up, asleep.</summary>
    public static readonly Clip Sleep = Pet("Sleep", 3.2f, true, static (parts, t) =>
    {
        float breath = Wave(t, 3.2f);
        // The body sinks by .10 because the legs are folded away to the front and the back.
        Set(parts, -.10f, 0, 1 + breath * .03f);
        Head(parts, 14 + breath * 2, 24, 10);
        Eyes(parts, 0, asleep: true);
        Tail(parts, 50, -30);
        Wings(parts, 2);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, leg < 2 ? -78 : 78);
    });

    /// <summary>Head down, forepaws flying.</summary>
    public static readonly Clip Dig = Pet("Dig", .36f, true, static (parts, t) =>
    {
        Set(parts, .02f, 13, 1, roll: Wave(t, .36f) * 3);
        Head(parts, 16, Wave(t, .36f) * 6, 0);
        Eyes(parts, 1);
        Tail(parts, Wave(t, .18f) * 30, 14);
        Wings(parts, 6);
        // The forelegs are half a period apart, between -64 and 28 degrees; the hind legs stand
        // still.
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, leg < 2 ? -18 + Wave(t, .36f, leg * .5f) * 46 : 8);
    });

    /// <summary>Ducks, then leaps forward; the blow falls at 0.5.</summary>
    public static readonly Clip Attack = Pet("Attack", .5f, false, static (parts, t) =>
    {
        // The duck gives way to the leap, which is full from .25 to .30 s, from the middle of the
        // clip on, and back at 0 by .5 s.
        float duck = Rise(t, 0, .12f) * (1 - Rise(t, .14f, .24f)), leap = Rise(t, .14f, .25f) * (1 - Rise(t, .30f, .5f));
        Set(parts, leap * .12f - duck * .03f, duck * 8 - leap * 16, 1 - duck * .10f + leap * .06f, forward: leap * .26f - duck * .06f);
        Head(parts, leap * 20 - duck * 8, 0, 0);
        Eyes(parts, 1);
        Tail(parts, 0, -leap * 26);
        Wings(parts, leap * 60);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, leap * (leg < 2 ? -58 : 40));
    });

    public static readonly Clip Hurt = Pet("Hurt", .4f, false, static (parts, t) =>
    {
        float hit = Rise(t, 0, .06f) * (1 - Rise(t, .12f, .4f));
        Set(parts, hit * .04f, -hit * 12, 1 - hit * .12f, roll: Wave(t, .13f) * hit * 8, forward: -hit * .10f);
        Head(parts, -hit * 16, 0, hit * 14);
        // This may go down to -1: PuppetPose.Eyes takes whatever is below .35 as shut, here from a
        // hit of about .33.
        Eyes(parts, 1 - hit * 2);
        Tail(parts, 0, hit * 30);
        Wings(parts, hit * 40);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, hit * (leg < 2 ? -24 : -10));
    });

    /// <summary>Rolls over and lies on its side.</summary>
    public static readonly Clip Faint = Pet("Faint", .8f, false, static (parts, t) =>
    {
        // Over stays at 1 after .5 s, so the clip ends lying down and doesn't return to the rest
        // pose. Bounce is one small rebound, greatest at .58 s.
        float over = Rise(t, .08f, .5f), bounce = Rise(t, .5f, .58f) * (1 - Rise(t, .58f, .72f));
        // The arch carries the body over, and .16 remains because the pet turns about its feet and
        // would otherwise lie half in the ground. At .58 s the height is .16 + .03 = .19 and the
        // roll 90 - 6 = 84.
        Set(parts, MathF.Sin(over * MathF.PI) * .14f + over * .16f + bounce * .03f, 0, 1, roll: over * 90 - bounce * 6);
        Head(parts, over * 8, 0, -over * 12);
        Eyes(parts, 1 - over * 2, asleep: true);
        Tail(parts, 0, over * 20);
        Wings(parts, over * 10);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, over * (leg < 2 ? -14 : 10));
    });

    /// <summary>The usual animator: switches "moving" and "running", triggers "Happy" and "Idle".</summary>
    public static readonly StateTable Moves = new StateTable()
        .Add("Idle", Idle)
        .Add("Walk", Walk, speedBy: "Pace")
        .Add("Run", Run, speedBy: "Pace")
        .Add("Happy", Happy)
        .Go("Idle", "Run", When.On("moving"), When.On("running"))
        .Go("Idle", "Walk", When.On("moving"))
        .Go("Walk", "Run", When.On("moving"), When.On("running"))
        .Go("Run", "Walk", When.On("moving"), When.Off("running"))
        .Go("Walk", "Idle", When.Off("moving"))
        .Go("Run", "Idle", When.Off("moving"))
        .Go("Happy", "Idle", When.On("moving"))
        .GoFromAny("Happy", When.Trigger("Happy"))
        .GoFromAny("Idle", When.Trigger("Idle"));

    /// <summary>
    /// All pet clips are made here, so they share the joint list and the time of fading in.
    /// </summary>
    private static Clip Pet(string name, float seconds, bool loops, PoseFormula formula) =>
        new Clip(name, seconds, loops) { FadeIn = .13f }.Pose(Parts, formula);

    /// <summary>
    /// Place and angles go to the rig, so the whole pet turns about its feet. The stretch goes to
    /// the body alone, with what hangs on it, while the legs keep their size. Width makes up for
    /// height: 1.06 tall is .94 wide, and the stretch must stay below 2.
    /// </summary>
    private static void Set(ReadOnlySpan<Transform> parts, float hop, float pitch, float stretch, float roll = 0, float forward = 0)
    {
        parts[0].LocalPosition = new(0, hop, forward);
        parts[0].LocalAngles = new(pitch, 0, roll);
        parts[1].LocalScale = new(2 - stretch, stretch, 2 - stretch);
    }

    /// <summary>
    /// The -7 is the tilt with which Pet.Create builds the head, so a nod of 0 is the rest pose. A
    /// positive nod lowers the nose.
    /// </summary>
    private static void Head(ReadOnlySpan<Transform> parts, float nod, float turn, float tilt) => parts[2].LocalAngles = new(nod - 7, turn, tilt);

    private static void Eyes(ReadOnlySpan<Transform> parts, float open, bool asleep = false) => PuppetPose.Eyes(parts[3], parts[11], open, asleep);

    private static void Tail(ReadOnlySpan<Transform> parts, float wag, float lift) => parts[4].LocalAngles = new(lift, wag * .5f, wag);

    /// <summary>
    /// Opposite signs mirror the wings, and a positive spread lifts both away from the body.
    /// </summary>
    private static void Wings(ReadOnlySpan<Transform> parts, float spread)
    {
        parts[5].LocalAngles = new(0, 0, -spread);
        parts[6].LocalAngles = new(0, 0, spread);
    }

    /// <summary>
    /// Legs 0 to 3 are front left, front right, back left and back right: below 2 is in front, even
    /// is left. A negative angle swings the paw forward.
    /// </summary>
    private static void Leg(ReadOnlySpan<Transform> parts, int leg, float angle) => parts[7 + leg].LocalAngles = new(angle, 0, 0);
}
