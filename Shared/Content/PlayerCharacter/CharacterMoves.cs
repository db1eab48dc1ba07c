namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The animator of every figure that can be chosen. Switches: "moving", "Sitting", "Laying", "Dead". Triggers: "Jump", "Slide", "Fly",
/// "Swim", "Slide Take Damage", "DieAgainstSurface"; these last until the next one, or until the figure moves on. While "harvesting", it
/// strikes blows that its <see cref="AnimationEvents"/> pass on, "AttackSpeed" times as fast as usual; what it holds is an object named
/// "Axe", put away unless "Axe Visible".
/// </summary>
public static class CharacterMoves
{
    private static readonly Clip Appear = new Clip("Player Appear", 0.45f)
        .Scale("Rig", [(0, 0), (0.65f, 1.15f), (1, 1)], Ease.OutQuad);

    private static readonly StateTable Table = Build();

    private static readonly StateTable Work = new StateTable()
        .Add("Free")
        .AddWhile("harvesting", AxeClips.Chop().Event(AxeClips.Impact, nameof(AnimationEvents.Attack)), speedBy: "AttackSpeed");

    private static readonly StateTable Tool = new StateTable()
        .Add("Put Away", new Clip("Put Axe Away", .2f).Scale("Axe", [(0, 1), (1, 0)]))
        .AddWhile("Axe Visible", new Clip("Draw Axe", .3f).Scale("Axe", [(0, 0), (.6f, 1.25f), (1, 1)]));

    /// <summary>Over whatever the rest does; to greet, one arm is enough.</summary>
    private static readonly StateTable Greeting = new StateTable().Add("Not Greeting")
        .AddWhile(GreetsUs.Switch, new Clip("Greet", .62f, loops: true)
            .Turn("Arm.R", [(0, new(-168, 0, 34)), (.5f, new(-168, 0, -4)), (1, new(-168, 0, 34))]))
        .AddWhile(GreetsUs.Dances, FigureClips.Dance);

    /// <summary>Puts the animator on a figure, and lets its feet keep pace with the ground.</summary>
    /// <param name="more">Played over the usual moves: what its hands do meanwhile.</param>
    public static SceneObject Animated(this SceneObject figure, params ReadOnlySpan<StateTable> more)
    {
        figure.Add(new Animator([Table, Work, Tool, Greeting, .. more]));
        figure.Add(new AnimationEvents());
        figure.Add(new FeetPace());
        return figure;
    }

    private static StateTable Build()
    {
        var table = FigureMoves.Gaits()
            .Add("Dead", FigureClips.Drop)
            .Add("Player Appear", Appear, next: "Idle")
            .AddTriggered("Jump", FigureClips.Jump, next: "Idle")
            .AddTriggered("Slide", FigureClips.Slide)
            .AddTriggered("Fly", FigureClips.Fly)
            .AddTriggered("Swim", FigureClips.Swim)
            .AddTriggered("Slide Take Damage", FigureClips.Hurt, next: "Slide")
            .AddTriggered("DieAgainstSurface", FigureClips.Drop)
            .Go("Dead", "Idle", When.Off("Dead"))
            .GoFromAny("Dead", When.On("Dead"));
        foreach (string move in (ReadOnlySpan<string>)["Slide", "Fly", "Swim", "DieAgainstSurface"]) table.Go(move, "Idle", When.On("moving"));
        return table;
    }
}
