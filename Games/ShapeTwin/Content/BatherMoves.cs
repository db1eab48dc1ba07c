namespace Quandrel.ShapeTwin.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Watches, reaches out for what is under the finger, and claps for each set of three.</summary>
public static class BatherMoves
{
    private static readonly Clip Reach = new Clip("Reach", .9f, loops: true) { FadeIn = .15f }
        .Turn("Rig/Hips/Arm.L", [(0, new(-70, 0, -30)), (.5f, new(-78, 0, -26)), (1, new(-70, 0, -30))])
        .Turn("Rig/Hips/Arm.R", [(0, new(-70, 0, 30)), (.5f, new(-78, 0, 26)), (1, new(-70, 0, 30))]);

    /// <summary>Slaps the water with one hand and the other.</summary>
    private static readonly Clip Splash = new Clip("Splash", 1.1f, loops: true) { FadeIn = .15f }
        .Turn("Rig/Hips/Arm.L", [(0, new(-30, 0, -62)), (.5f, new(-20, 0, -128)), (1, new(-30, 0, -62))])
        .Turn("Rig/Hips/Arm.R", [(0, new(-20, 0, 128)), (.5f, new(-30, 0, 62)), (1, new(-20, 0, 128))])
        .Turn("Rig/Hips", [(0, new(0, 0, 5)), (.5f, new(0, 0, -5)), (1, new(0, 0, 5))]);

    /// <summary>Both hands full, and no place to put it.</summary>
    private static readonly Clip Lift = new Clip("Lift", 1.2f, loops: true) { FadeIn = .25f }
        .Turn("Rig/Hips/Arm.L", [(0, new(0, 0, -HandsUp)), (1, new(0, 0, -HandsUp))])
        .Turn("Rig/Hips/Arm.R", [(0, new(0, 0, HandsUp)), (1, new(0, 0, HandsUp))])
        .Turn("Rig/Hips", [(0, new(0, 0, 4)), (.5f, new(0, 0, -4)), (1, new(0, 0, 4))]);

    private const float HandsUp = 118;

    public static readonly StateTable Table = new StateTable()
        .Add("Idle", Splash)
        .Add("Point", Reach)
        .Add("Clap", FigureClips.Clap, next: "Idle")
        .AddWhile("Won", FigureClips.Cheer).AddWhile("Lost", Lift)
        .Go("Idle", "Point", When.On("Point")).Go("Point", "Idle", When.Off("Point"))
        .GoFromAny("Clap", When.Trigger("Clap"));
}
