namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// As long as nobody draws a line or runs along one, the heroes throw up their swords in turn, and fright runs through the imps around them.
/// </summary>
internal sealed class Challenge : Component
{
    private const float Between = 1.5f, Reach = 6, SecondsPerCell = .13f;

    /// <summary>An imp that finds out who stands there.</summary>
    private static readonly Clip Startle = new Clip("Startle", .75f)
        .Switch("Model/Calm", (0, false), (.9f, true)).Switch("Model/Scared", (0, true), (.9f, false))
        .Move("Model", [(0, Vector3.Zero), (.25f, new(0, .34f, 0)), (.5f, Vector3.Zero), (.7f, new(0, .16f, 0)), (.9f, Vector3.Zero), (1, Vector3.Zero)]);

    private Character? who;
    private float since = Between;
    private int turn;

    public required GridManager Grid { get; init; }

    private bool IsWaiting => Grid.Line.Count == 0 && Grid.characters.TrueForAll(static one => one.movePath.Count == 0);

    protected override void OnUpdate()
    {
        float before = since;
        since = IsWaiting ? since + Clock.Delta : Between;      // the first of them doesn't wait
        if (!IsWaiting) return;
        if (since > Between)
        {
            (before, since) = (0, Clock.Delta);
            who = Next();
            if (who != null && Grid.gameState != GridManager.State.play) who.Object.Require<WalkLook>().Cheer();
        }

        if (who == null || who.dead) return;
        foreach (var cell in Grid.cells)
        {
            float far = Vector3.Distance(cell.Transform.Position, who.Transform.Position);
            if (far > Reach || far * SecondsPerCell is var at && (at <= before || at > since)) continue;
            if (cell.prop is Character { enraged: false, dying: false } imp && imp.team == Prop.Team.enemy && !imp.anim.IsPlaying)
                imp.anim.Play(Startle);
        }
    }

    private Character? Next()
    {
        var ready = Grid.characters.FindAll(one => !one.dead && !one.dying && (Grid.gameState == GridManager.State.play
            || (one.selectableIndicator != null && one.selectableIndicator.ActiveSelf)));
        return ready.Count == 0 ? null : ready[turn++ % ready.Count];
    }
}
