namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The crews take part: while enemies face each other somebody always waves to the others, and when a block breaks all who did it leap for joy,
/// and those who sat beside it stare.
/// </summary>
public sealed class Spirits : Component
{
    private const float Near = 10, Between = 1.1f, AfterEachOther = .09f, JoySeconds = 1.7f, InTheAir = .9f;

    private int turn;
    private float next;

    public required IReadOnlyList<Raft> Rafts { get; init; }

    protected override void OnStarted()
    {
        foreach (var raft in Rafts)
            raft.BlockLost += block =>
            {
                LetFoesRejoice(raft);
                foreach (var sailor in raft.Crew) Fright.Show(sailor.Object);
                if (block.MyCharacter != null) Fright.Show(block.MyCharacter.Object);
            };
    }

    /// <summary>A ball has left it.</summary>
    public void Warn(Cannon gun)
    {
        foreach (var raft in Rafts)
            if (raft != gun.MyRaft && gun.IsAimingAt(raft)) TakeCover(raft, InTheAir);
    }

    /// <summary>All stare at what comes flying, and every other one ducks.</summary>
    private static void TakeCover(Raft raft, float seconds)
    {
        for (int i = 0; i < raft.Crew.Count; i++)
            if (Fright.Show(raft.Crew[i].Object, seconds) && i % 2 == 1) raft.Crew[i].Object.Require<Duty>().Feel("Cover", seconds);
    }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Between;
        turn++;
        foreach (var raft in Rafts)
            if (raft.Crew.Count > 0 && FindFoe(raft) != null) raft.Crew[(turn * 2 + 1) % raft.Crew.Count]._animator.Trigger("Wave");
    }

    private void LetFoesRejoice(Raft struck)
    {
        if (FindFoe(struck) is not { } foe) return;
        for (int i = 0; i < foe.Crew.Count; i++)
        {
            var sailor = foe.Crew[i];
            Tweens.After(i * AfterEachOther, () => sailor.Object.Require<Duty>().Feel("Cheer", JoySeconds)).For(sailor);
        }
    }

    /// <summary>The nearest one who is in reach.</summary>
    private Raft? FindFoe(Raft raft)
    {
        var (nearest, least) = ((Raft?)null, Near);
        foreach (var other in Rafts)
        {
            float away = Vector3.Distance(other.Transform.Position, raft.Transform.Position);
            if (other != raft && !other.Dead && !raft.Dead && away < least) (nearest, least) = (other, away);
        }

        return nearest;
    }
}
