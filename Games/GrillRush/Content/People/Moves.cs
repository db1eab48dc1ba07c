/*
 * Holds the tables by which animators choose their clips: Hero and Guest are graphs of states,
 * Worker walks while a flag is on, and Hands is a second table beside the first. The quoted names
 * tie them to other code, so a flag renamed here must be renamed where it is set or read, as in
 * OnStool.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>How everybody in the restaurant moves. The arms of carriers go over whatever the legs do.</summary>
internal static class Moves
{
    public static readonly StateTable Hands = new StateTable().Add("Free").AddWhile("isCarrying", FigureClips.CarryArms);

    /// <summary>
    /// The speed condition fits walking and running alike, so the narrower step from Idle to Run is
    /// listed ahead of it. A dance leads to Idle when it ends or once he moves, and Idle leads on
    /// to Walk or Run.
    /// </summary>
    public static readonly StateTable Hero = new StateTable()
        .Add("Idle", FigureClips.Idle).Add("Walk", FigureClips.Walk, speedBy: "Pace").Add("Run", FigureClips.Run, speedBy: "Pace")
        .Add("Dance", FigureClips.Dance, next: "Idle")
        .Go("Idle", "Run", When.Above("speed", 0.05f), When.On("running")).Go("Idle", "Walk", When.Above("speed", 0.05f))
        .Go("Walk", "Run", When.On("running")).Go("Run", "Walk", When.Off("running"))
        .Go("Walk", "Idle", When.Below("speed", 0.05f)).Go("Run", "Idle", When.Below("speed", 0.05f)).Go("Dance", "Idle", When.Above("speed", 0.05f))
        .GoFromAny("Dance", When.Trigger("dance"));

    /// <summary>
    /// To leave the table, isSitting has to go off too: Eat passes to Walk on isMoving, but in Walk
    /// a flag still on leads straight back to Sit.
    /// </summary>
    public static readonly StateTable Guest = new StateTable()
        .Add("Idle", FigureClips.Idle).Add("Walk", FigureClips.Walk, speedBy: "Pace").Add("Sit", FigureClips.Sit).Add("Eat", FigureClips.Eat)
        .Go("Idle", "Sit", When.On("isSitting")).Go("Idle", "Walk", When.On("isMoving"))
        .Go("Walk", "Sit", When.On("isSitting")).Go("Walk", "Idle", When.Off("isMoving"))
        .Go("Sit", "Walk", When.Off("isSitting")).Go("Sit", "Eat", When.On("isEating")).Go("Eat", "Sit", When.Off("isEating"))
        .Go("Eat", "Walk", When.On("isMoving"));

    public static readonly StateTable Worker = new StateTable()
        .Add("Idle", FigureClips.Idle).AddWhile("isMoving", FigureClips.Walk, speedBy: "Pace");
}
