namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// The usual animator of a puppet: switches "moving", "running", "carrying", "Sitting", "Laying";
/// triggers "Jump", "Wave", "Clap", "Cheer".
/// </summary>
public static class FigureMoves
{
    /// <summary>Legs and trunk.</summary>
    public static readonly StateTable Body = Gaits()
        .Add("Jump", FigureClips.Jump, next: "Idle")
        .Add("Wave", FigureClips.WaveHand, next: "Idle")
        .Add("Clap", FigureClips.Clap, next: "Idle")
        .Add("Cheer", FigureClips.Cheer)
        .Go("Wave", "Idle", When.On("moving"))
        .Go("Clap", "Idle", When.On("moving"))
        .Go("Cheer", "Idle", When.On("moving"))
        .GoFromAny("Jump", When.Trigger("Jump"))
        .GoFromAny("Wave", When.Trigger("Wave"))
        .GoFromAny("Clap", When.Trigger("Clap"))
        .GoFromAny("Cheer", When.Trigger("Cheer"));

    /// <summary>The arms of a carrier, over whatever the body does.</summary>
    public static readonly StateTable Hands = new StateTable()
        .Add("Free")
        .Add("Carry", FigureClips.CarryArms)
        .Go("Free", "Carry", When.On("carrying"))
        .Go("Carry", "Free", When.Off("carrying"));

    public static Animator Animator() => new(Body, Hands);

    /// <summary>
    /// What every puppet can do, to build on: stand, walk, run, sit and lie. "Pace" sets the tempo of the feet: ground speed /
    /// <see cref="FigureClips.WalkSpeed"/> or <see cref="FigureClips.RunSpeed"/>.
    /// </summary>
    public static StateTable Gaits() => new StateTable()
        .Add("Idle", FigureClips.Idle)
        .Add("Walk", FigureClips.Walk, speedBy: "Pace")
        .Add("Run", FigureClips.Run, speedBy: "Pace")
        .Add("Sit", FigureClips.Sit)
        .Add("Lie", FigureClips.Lie)
        .Go("Sit", "Idle", When.Off("Sitting"))
        .Go("Lie", "Idle", When.Off("Laying"))
        .Go("Idle", "Sit", When.On("Sitting"))
        .Go("Idle", "Lie", When.On("Laying"))
        .Go("Idle", "Run", When.On("moving"), When.On("running"))
        .Go("Idle", "Walk", When.On("moving"))
        .Go("Walk", "Run", When.On("moving"), When.On("running"))
        .Go("Run", "Walk", When.On("moving"), When.Off("running"))
        .Go("Walk", "Idle", When.Off("moving"))
        .Go("Run", "Idle", When.Off("moving"));
}
