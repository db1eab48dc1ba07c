/*
 * Describes the movement of traps as state tables built once and shared. Four of them come from
 * Table, which pairs a looping movement with a triggered "Open" that makes the same part vanish;
 * Surprise has a resting pose and a leap instead. Parts are addressed by name, and key times run
 * from 0 to 1 whatever the clip's length.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How traps move, and how they give way to a runner in rage.</summary>
internal static class TrapClips
{
    /// <summary>
    /// Turns is the angle of a disc that rolls without slipping: the way there and back, 4 * 1.12 =
    /// 4.48, over the circumference for radius .72, about 4.52, gives some 356 degrees.
    /// DashRunner.Foresee has its own 1.12 for the turning point, so change both together.
    /// </summary>
    private const float Edge = 1.12f, Turns = 360 * Edge * 4 / (MathF.Tau * .72f);

    /// <summary>
    /// Must stay above Surprise: static fields are set in the order of the text, and Surprise
    /// copies this value into its keys.
    /// </summary>
    private static readonly Vector3 Folded = new(1, .12f, 1);

    public static readonly StateTable Rolling = Table("Wheel", new Clip("Rolling", 3.4f, loops: true)
        .Move("Wheel", [(0, new(-Edge, 1, 0)), (.5f, new(Edge, 1, 0)), (1, new(-Edge, 1, 0))])
        .Turn("Disc", [(0, default), (.5f, new(0, 0, -Turns / 2)), (1, default)]));

    public static readonly StateTable Turning = Table(
        "Bar", new Clip("Turning", 2.6f, loops: true).Turn("Bar", [(0, default), (1, new(0, 360, 0))], Ease.Linear));

    /// <summary>
    /// Back to normal size at half time, the thorns then rest for the second half of each loop.
    /// </summary>
    public static readonly StateTable Rising = Table("Thorns", new Clip("Rising", 2.2f, loops: true)
        .Scale("Thorns", [(0, Vector3.One), (.4f, new(1, 1.25f, 1)), (.5f, Vector3.One), (1, Vector3.One)]));

    public static readonly StateTable Swinging = Table("Club", new Clip("Swinging", 1.5f, loops: true)
        .Turn("Club", [(0, new(0, 0, -34)), (.5f, new(0, 0, 34)), (1, new(0, 0, -34))]));

    /// <summary>No trap at all: the toy that a button lets out.</summary>
    public static readonly StateTable Surprise = new StateTable()
        .Add("Shut", new Clip("Shut", 1).Scale("Left Toy", [(0, Folded), (1, Folded)]).Scale("Right Toy", [(0, Folded), (1, Folded)]))
        .AddTriggered("Open",
            Leap(Leap(new Clip("Open", .7f).Scale("Buzzer", [(0, Vector3.One), (.12f, new(1, .25f, 1)), (1, new(1, .25f, 1))]), "Left"), "Right"));

    /// <summary>
    /// Adds the keys of one side to the clip it is given and returns that clip, so nested calls
    /// open both sides together. The lid swings past its place to 150 degrees, falls back to 118
    /// and settles at 125.
    /// </summary>
    private static Clip Leap(Clip clip, string side) => clip
        .Turn(side + " Lid", [(0, default), (.3f, new(150, 0, 0)), (.5f, new(118, 0, 0)), (1, new(125, 0, 0))])
        .Scale(side + " Toy", [(0, Folded), (.3f, new(.85f, 1.45f, .85f)), (.55f, new(1.1f, .8f, 1.1f)),
            (.8f, new(.97f, 1.06f, .97f)), (1, Vector3.One)]);

    /// <summary>
    /// The part named here swells to 1.3 and then shrinks to nothing.
    /// </summary>
    private static StateTable Table(string thorns, Clip moving) => new StateTable()
        .Add("Moving", moving)
        .AddTriggered("Open", new Clip("Open", .3f).Scale(thorns, [(0, Vector3.One), (.3f, new(1.3f, 1.3f, 1.3f)), (1, Vector3.Zero)]));
}
