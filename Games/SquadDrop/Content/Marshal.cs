namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>
/// Sends the enemy's waves, round after round. Whoever brings one of his towers down meets the next wave at once; whoever has opened his castle meets
/// no more of them.
/// </summary>
public sealed class Marshal : Component
{
    /// <summary>So long before a wave leaves, everybody can see who will come.</summary>
    public const float Notice = 4;

    private const float BetweenTwo = .3f;

    private readonly Queue<Troop> leaving = [];
    private float time, nextAt, hurried = float.MaxValue;
    private int next;

    public required SquadDropEngine Engine { get; init; }
    public required Battle Battle { get; init; }
    public required Army Army { get; init; }

    /// <summary>The castle from which they come.</summary>
    public required Crumbling Castle { get; init; }

    /// <summary>Who gathers behind the gate, and how many; none while nobody does.</summary>
    public Wave? Coming => Engine.GameActive && !Castle.IsOpen && Next is var wave && wave.At - time <= Notice ? wave : null;

    private Wave Next
    {
        get
        {
            var (round, number) = Math.DivRem(next, Battle.Waves.Length);
            var wave = Battle.Waves[number];
            return wave with { At = MathF.Min(wave.At + round * Battle.Round, hurried) };
        }
    }

    /// <summary>The next wave comes as soon as it can be announced; the one after it keeps its time.</summary>
    public void Hurry() => hurried = MathF.Min(hurried, time + Notice);

    protected override void OnUpdate()
    {
        if (!Engine.GameActive) return;
        time += Clock.Delta;
        if (!Castle.IsOpen && Next is var wave && wave.At <= time)
        {
            for (int i = 0; i < wave.Count; i++) leaving.Enqueue(wave.Troop);
            next++;
            hurried = float.MaxValue;
        }

        if (leaving.Count == 0 || Clock.Time < nextAt) return;
        nextAt = Clock.Time + BetweenTwo;
        Engine.CreateUnit(Army[leaving.Dequeue()], playerTeam: false);
    }
}
