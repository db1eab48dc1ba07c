namespace Quandrel.Playtest;

using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.SquadDrop;
using Quandrel.SquadDrop.Content;

/// <summary>Ways to spend what one has, to be compared with each other: each names the card that it waits for, or none.</summary>
public static class General
{
    private static readonly Troop[][] Answers =
    [
        [Troop.Fighter],            // to runners
        [Troop.Archer],
        [Troop.Runner],
        [Troop.Archer],
        [Troop.Archer],             // to a giant
    ];

    /// <summary>Looks at whom the enemy announces, or else has sent last, and sends who beats him.</summary>
    public static SquadDropUnitCard? Answer(SquadDropEngine engine)
    {
        var last = engine.Units.LastOrDefault(static unit => !unit.PlayerTeam && !unit.IsRooted);
        var kind = Scenes.Find<Marshal>()?.Coming is { } wave ? wave.Troop
            : last != null && Enum.TryParse<Troop>(last.Object.Name, out var troop) ? troop : Troop.Runner;
        foreach (var answer in Answers[(int)kind])
            if (CardOf(engine, answer) is { } card) return card;
        return engine.Cards[0];
    }

    /// <summary>Looks only every few seconds, and sends two of those who were right when he looked before.</summary>
    public static Func<SquadDropEngine, SquadDropUnitCard?> AnswerLate(float seconds)
    {
        SquadDropUnitCard? found = null, wanted = null;
        float next = 0;
        int left = 0;
        return engine =>
        {
            if (Clock.Time >= next) (wanted, found, next, left) = (found, Answer(engine), Clock.Time + seconds, 2);
            if (left == 0 || wanted == null || !wanted.Active) return null;
            left--;
            return wanted;
        };
    }

    /// <summary>Saves for the strongest there is, whatever happens.</summary>
    public static SquadDropUnitCard? Dearest(SquadDropEngine engine) => engine.Cards.MaxBy(static card => card.Cost);

    /// <summary>Hammers the first card.</summary>
    public static SquadDropUnitCard? Cheapest(SquadDropEngine engine) => engine.Cards.MinBy(static card => card.Cost);

    /// <summary>For a while he sends those who lose against this enemy, two by two; and then hardly anybody.</summary>
    public static Func<SquadDropEngine, SquadDropUnitCard?> Mistaken(Troop wrong, float seconds)
    {
        const float pause = 6, longest = 9;
        float until = Clock.Time + seconds, next = 0;
        int sent = 0;
        return engine =>
        {
            if (Clock.Time < next || CardOf(engine, wrong) is not { Active: true } card) return null;
            if (Clock.Time > until) next = Clock.Time + longest;
            else if (++sent % 2 == 0) next = Clock.Time + pause;
            return card;
        };
    }

    /// <summary>Sleeps.</summary>
    public static SquadDropUnitCard? Nobody(SquadDropEngine engine) => null;

    /// <summary>Fights a battle to its end, in a world of its own.</summary>
    /// <param name="won">So many battles lie behind the player.</param>
    /// <returns>Whether it was won, and the seconds that it took; a battle without an end is lost.</returns>
    public static (bool IsWon, float Seconds) Fight(string battle, Func<SquadDropEngine, SquadDropUnitCard?> choose, int seed, int won = 0)
    {
        const int looksPerSecond = 5, longest = 60 * 60 * 6;
        using var world = new World { Random = new(seed) };
        GameView.Resize(540, 960);
        Content.RegisterAll(typeof(SquadDropContent).Assembly);
        for (int i = 0; i < won; i++) PrototypeMainBehaviour.Instance.GoOn();
        Scenes.Load(battle).Forget();
        world.Step(3);
        var engine = Scenes.Find<SquadDropEngine>()!;
        for (int i = 0; i < longest && engine.GameActive; i++)
        {
            if (i % (60 / looksPerSecond) == 0 && choose(engine) is { } card) card.CardPressed();
            world.Step();
        }

        if (world.Log.Errors > 0) throw new InvalidOperationException(world.Log.Entries.First(static entry => entry.Level == LogLevel.Error).Text);
        return (!engine.GameActive && engine.PlayerBase != null && !engine.PlayerBase.Dead, Clock.Time);
    }

    private static SquadDropUnitCard? CardOf(SquadDropEngine engine, Troop troop) =>
        engine.Cards.FirstOrDefault(card => card.Unit.Inert.Object.Name == troop.ToString());
}
