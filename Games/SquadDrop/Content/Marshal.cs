namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>Sends the enemy's waves, round after round, each round with one more of the small ones.</summary>
internal sealed class Marshal : Component
{
    private const float BetweenTwo = .3f;

    private readonly Queue<Troop> leaving = [];
    private float time, nextAt;
    private int next, round;

    public required SquadDropEngine Engine { get; init; }
    public required Battle Battle { get; init; }
    public required Army Army { get; init; }

    protected override void OnUpdate()
    {
        if (!Engine.GameActive) return;
        time += Clock.Delta;
        while (next < Battle.Waves.Length && Battle.Waves[next].At <= time) Call(Battle.Waves[next++]);
        if (time >= Battle.Round) (time, next, round) = (time - Battle.Round, 0, round + 1);
        if (leaving.Count == 0 || Clock.Time < nextAt) return;
        nextAt = Clock.Time + BetweenTwo;
        Engine.CreateUnit(Army[leaving.Dequeue()], playerTeam: false);
    }

    private void Call(Wave wave)
    {
        int count = wave.Count + (wave.Troop <= Troop.Fighter ? round : 0);
        for (int i = 0; i < count; i++) leaving.Enqueue(wave.Troop);
    }
}
