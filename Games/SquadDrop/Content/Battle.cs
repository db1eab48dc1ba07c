namespace Quandrel.SquadDrop.Content;

/// <summary>At a moment of each round, so many of a kind leave the enemy's castle.</summary>
public sealed record Wave(float At, Troop Troop, int Count = 1);

/// <summary>Somebody or something that has its place on the lane before the battle begins.</summary>
public sealed record Post(float X, float Z, bool IsOwn, float Health);

/// <summary>One battle: who may be sent, whom the enemy sends and when, and what already stands on the lane.</summary>
/// <param name="Advice">Shown while the first fighters are on their way.</param>
public sealed record Battle(string Advice, Troop[] Cards, Wave[] Waves)
{
    /// <summary>How much shorter each round through all battles makes his pauses, and how short they become.</summary>
    private const float MoreHaste = .04f, MostHaste = .88f;

    /// <summary>From the second round on: a castle's usual least health, and how much sooner the player gets his points.</summary>
    private const float LeastHealth = 150, RicherPace = .92f;

    private const float Whole = 200;

    private static readonly Troop[] Two = [Troop.Runner, Troop.Fighter], Three = [.. Two, Troop.Archer], Four = [.. Three, Troop.Bomber],
        Five = [.. Four, Troop.Giant];

    private static readonly Wave[] Seasoned = [new(14, Troop.Fighter, 2), new(32, Troop.Archer, 2)];

    public static readonly Battle[] Summer =
    [
        new("Fighters stop runners!", Three, [new(30, Troop.Fighter)])
        {
            EnemyHealth = 110, Interval = 4.6f, Income = .58f, Return = Seasoned,
        },
        new("Send runners together!", Three, [new(10, Troop.Archer, 2), new(29, Troop.Archer, 3)])
        {
            Stream = Troop.Archer, Interval = 21, Round = 46, Income = .62f,
        },
        new("Fighters in front, throwers behind!", Four, [new(11, Troop.Fighter, 3), new(27, Troop.Runner, 6), new(46, Troop.Runner, 7)])
        {
            Interval = 10, Round = 52, EnemyHealth = 150, ReturnHealth = Whole,
            Return = [new(11, Troop.Runner, 6), new(30, Troop.Runner, 7), new(46, Troop.Fighter, 3)],
        },
        new("Archers beat giants!", Five, [new(12, Troop.Giant), new(23, Troop.Runner, 4), new(38, Troop.Archer, 2)])
        {
            Stream = Troop.Archer, Interval = 21, Round = 46, Income = .6f, EnemyHealth = 188, Hour = 1,
        },
        new("Mind the watchtowers!", Five, [new(13, Troop.Fighter, 4), new(36, Troop.Archer, 3)])
        {
            Stream = Troop.Fighter, Interval = 24, Round = 68, Income = .6f, Hour = 1,
            Posts = [new(-2.1f, 2.4f, false, 14), new(2.1f, 3.4f, false, 14)],
        },
        new("Hold out, then strike!", Five, [new(5, Troop.Runner, 5), new(18, Troop.Archer, 3), new(31, Troop.Giant)])
        {
            Interval = 17.5f, Round = 54, Purse = 12, Hour = 2, Posts = [new(-2.1f, -3.2f, true, 26), new(2.1f, -3.2f, true, 26)],
        },
    ];

    public static readonly Battle[] Winter =
    [
        new("Break through the snowmen!", Three, [new(21, Troop.Archer)])
        {
            EnemyHealth = 130, Interval = 4, Income = .62f, Return = Seasoned,
            Posts = [new(-1.2f, 1.6f, false, 10), new(1.2f, 1.6f, false, 10)],
        },
        new("Archers strike first!", Four, [new(12, Troop.Fighter, 3), new(32, Troop.Fighter, 4)])
        {
            Stream = Troop.Fighter, Interval = 15, Round = 47, Income = .65f,
        },
        new("Arrows outfly snowballs!", Five, [new(13, Troop.Bomber, 2), new(37, Troop.Bomber, 2)]) { Interval = 15, Round = 50 },
        new("Giants come in pairs!", Five, [new(15, Troop.Giant, 2)]) { Stream = Troop.Archer, Interval = 30, Round = 62, Income = .53f },
        new("Archers fight behind snowmen!", Five,
            [new(12, Troop.Archer, 3), new(34, Troop.Archer, 2), new(35, Troop.Bomber)])
        {
            Stream = Troop.Fighter, Interval = 20, Round = 60, Posts = [new(-1.1f, -1.6f, true, 18), new(1.1f, -1.6f, true, 18)],
        },
        new("All of them, all at once!", Five,
            [new(10, Troop.Fighter, 4), new(26, Troop.Archer, 3), new(43, Troop.Giant), new(59, Troop.Runner, 5)])
        {
            Interval = 23, Round = 78, EnemyHealth = 190, Posts = [new(0, 2.6f, false, 44)],
        },
    ];

    /// <summary>In place of the first waves when the battle comes again, if those were for beginners.</summary>
    public Wave[] Return { get; init; } = [];

    /// <summary>The enemy has at least so much when the battle comes again.</summary>
    public float ReturnHealth { get; init; } = LeastHealth;

    public float OwnHealth { get; init; } = Whole;
    public float EnemyHealth { get; init; } = Whole;

    /// <summary>Whom the enemy sends all the time, and the seconds between two of them.</summary>
    public Troop Stream { get; init; } = Troop.Runner;
    public float Interval { get; init; } = 5;

    /// <summary>The seconds after which his waves begin anew.</summary>
    public float Round { get; init; } = 42;

    /// <summary>The seconds in which the player gets another point to spend.</summary>
    public float Income { get; init; } = .7f;

    /// <summary>What the player has to spend at first.</summary>
    public int Purse { get; init; } = 5;

    /// <summary>Watchtowers in summer, snowmen in winter.</summary>
    public Post[] Posts { get; init; } = [];

    /// <summary>In summer: 0 is bright, 2 is nearly night.</summary>
    public int Hour { get; init; }

    /// <summary>
    /// Whoever has won all battles keeps his cards, and finds the battles again with stronger waves and an enemy in more of a hurry.
    /// </summary>
    /// <param name="level">The first one is 1, and all are there anew after the last.</param>
    public Battle At(int level)
    {
        int round = (level - 1) / Summer.Length;
        if (round == 0) return this;
        float pace = MathF.Max(1 - round * MoreHaste, MostHaste);
        var waves = Return.Length > 0 ? Return : Waves;
        return this with
        {
            Advice = Return.Length > 0 ? "They're stronger: use all cards!" : Advice, Cards = Five,
            EnemyHealth = MathF.Max(EnemyHealth, ReturnHealth), Interval = Interval * pace, Round = Round * pace, Income = Income * RicherPace,
            Waves = [.. waves.Select(wave => wave with { At = wave.At * pace, Count = wave.Count + (wave.Troop <= Troop.Fighter ? 1 : 0) })],
        };
    }

    public static Battle[] Of(Season season) => season.IsWinter ? Winter : Summer;
}
