namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Which move of a fighter follows on which, and what happens when a blow lands.</summary>
internal static class FighterClips
{
    /// <summary>Switched on, the fighter cheers as soon as his last blow is done.</summary>
    public const string Rejoices = "Rejoices";

    /// <summary>The same for a titan, who laughs.</summary>
    public const string Laughs = "Laughs";

    /// <summary>Sits on the ground with his legs before him, and his head goes round.</summary>
    public static readonly Clip Dizzy = new Clip("Dizzy", 1.5f, loops: true)
        .Move("Rig", [(0, OnGround), (1, OnGround)])
        .Turn("Leg.L", [(0, new(-82, -20, 0)), (1, new(-82, -20, 0))]).Turn("Leg.R", [(0, new(-82, 20, 0)), (1, new(-82, 20, 0))])
        .Turn("Arm.L", [(0, new(16, 0, -40)), (.5f, new(10, 0, -34)), (1, new(16, 0, -40))])
        .Turn("Arm.R", [(0, new(10, 0, 34)), (.5f, new(16, 0, 40)), (1, new(10, 0, 34))])
        .Turn("Hips", [(0, new(-4, 0, 5)), (.5f, new(-4, 0, -5)), (1, new(-4, 0, 5))])
        .Turn("Head", [(0, new(-4, 0, 13)), (.25f, new(7, 0, 0)), (.5f, new(-4, 0, -13)), (.75f, new(-12, 0, 0)), (1, new(-4, 0, 13))])
        .Scale("Eyes", [(0, new Vector3(1, .5f, 1)), (1, new Vector3(1, .5f, 1))]);

    /// <summary>Holds his belly with one hand and points aside with the other.</summary>
    private static readonly Clip Laugh = new Clip("Laugh", .8f, loops: true)
        .Turn("Arm.R", [(0, new(-14, 0, 80)), (.5f, new(-14, 0, 88)), (1, new(-14, 0, 80))])
        .Turn("Arm.L", [(0, new(-52, 0, 26)), (.5f, new(-46, 0, 22)), (1, new(-52, 0, 26))])
        .Turn("Hips", [(0, new(-6, 0, -3)), (.25f, new(-12, 0, 0)), (.5f, new(-6, 0, 3)), (.75f, new(-12, 0, 0)), (1, new(-6, 0, -3))])
        .Turn("Head", [(0, new(-8, 0, 6)), (.25f, new(-15, 0, 8)), (.5f, new(-8, 0, 6)), (.75f, new(-15, 0, 8)), (1, new(-8, 0, 6))])
        .Move("Rig", [(0, default), (.25f, new(0, .05f, 0)), (.5f, default), (.75f, new(0, .05f, 0)), (1, default)])
        .Scale("Eyes", [(0, Vector3.Zero), (1, Vector3.Zero)]).Scale("Shut Eyes", [(0, Vector3.One), (1, Vector3.One)]);

    /// <summary>Before the run he shows us how strong he is. All of him moves, or he would keep some of what he did before.</summary>
    private static readonly Clip Flex = new Clip("Flex", 1.6f, loops: true) { FadeIn = .12f }
        .Turn("Rig", [(0, ToUs), (1, ToUs)]).Move("Rig", [(0, default), (.5f, new(0, .06f, 0)), (1, default)])
        .Turn("Hips", [(0, new(0, 0, -3)), (.5f, new(0, 0, 3)), (1, new(0, 0, -3))])
        .Turn("Head", [(0, Figure.HeadTip), (1, Figure.HeadTip)])
        .Turn("Arm.L", [(0, new(-20, 0, -118)), (.5f, new(-20, 0, -130)), (1, new(-20, 0, -118))])
        .Turn("Arm.R", [(0, new(-20, 0, 130)), (.5f, new(-20, 0, 118)), (1, new(-20, 0, 130))])
        .Turn("Leg.L", [(0, default), (1, default)]).Turn("Leg.R", [(0, default), (1, default)]);

    public const string Waiting = "Idle", Down = "Down";

    private const string Stance = "Stance", Cheer = "Cheer";

    private static Vector3 ToUs => new(0, 168, 0);

    private static Vector3 OnGround => new(0, .1f - Figure.Hip, 0);

    private static readonly Clip
        RightPunch = FightClips.Punch(1).Call<IFighterEvents>(FightClips.PunchLands, static fighter => fighter.RightPunchImpact())
            .Call<BlowFeel>(FightClips.PunchLands, static feel => feel.LandRight()),
        LeftPunch = FightClips.Punch(-1).Call<IFighterEvents>(FightClips.PunchLands, static fighter => fighter.LeftPunchImpact())
            .Call<BlowFeel>(FightClips.PunchLands, static feel => feel.LandLeft()),
        FinalKick = FightClips.FinalKick()
            .Call<IFighterEvents>(.04f, static fighter => fighter.SetKickCamera())
            .Call<IFighterEvents>(FightClips.KickLands, static fighter => fighter.KickImpact())
            .Call<BlowFeel>(FightClips.KickLands, static feel => feel.LandKick())
            .Call<IFighterEvents>(.6f, static fighter => fighter.KickImpactLaunch())
            .Call<IFighterEvents>(.72f, static fighter => fighter.SetFlyCamera());

    /// <summary>No movement of its own: tells the two steps of the run.</summary>
    private static readonly Clip Steps = new Clip("Steps", FigureClips.Run.Length, loops: true)
        .Call<FootstepAnimationEventBehaviour>(.1f, static feet => feet.OnStep())
        .Call<FootstepAnimationEventBehaviour>(.6f, static feet => feet.OnStep());

    private static readonly StateTable Feet = new StateTable().Add("Still").AddWhile("moving", Steps, speedBy: "Pace");

    public static Animator Runner() => new(Table(Flex), Feet);

    public static Animator Titan() =>
        new(Table(FightClips.Boast).Add("Laugh", Laugh).Go(Stance, "Laugh", When.On(Laughs)).Go("Laugh", Stance, When.Off(Laughs)));

    /// <summary>Whatever a fighter does, a blow that lands interrupts it, and his own next one follows at once.</summary>
    private static StateTable Table(Clip waiting) => new StateTable()
        .Add(Waiting, waiting)
        .Add("Run", FigureClips.Run, speedBy: "Pace")
        .Add(Stance, FightClips.Guard)
        .Add(Down, FightClips.Incapacitated)
        .Go(Waiting, "Run", When.On("moving"))
        .Go("Run", Waiting, When.Off("moving"))
        .Go(Waiting, Stance, When.On("Combat Stance"))
        .Go(Stance, Waiting, When.Off("Combat Stance"))
        .Add(Cheer, FigureClips.Cheer)
        .Go(Stance, Cheer, When.On(Rejoices))
        .Go(Waiting, Cheer, When.On(Rejoices))
        .Go(Cheer, Waiting, When.Off(Rejoices))
        .AddTriggered("Right Punch", RightPunch, next: Stance, restarts: true)
        .AddTriggered("Left Punch", LeftPunch, next: Stance, restarts: true)
        .AddTriggered("Final Kick", FinalKick, next: Stance)
        .AddTriggered("Fly Back", FightClips.FlyBack)
        .AddTriggered("Receive Kick", FightClips.ReceiveKick, next: Stance)
        .AddTriggered("Receive Right Punch", FightClips.ReceiveRight, next: Stance, restarts: true)
        .AddTriggered("Receive Left Punch", FightClips.ReceiveLeft, next: Stance, restarts: true)
        .GoFromAny(Down, When.Trigger("Incapacitate"))
        .GoFromAny(Down, When.On("Dead"))
        .GoFromAny(Waiting, When.Trigger("Reset"));
}
