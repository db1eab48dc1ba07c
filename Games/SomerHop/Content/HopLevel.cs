namespace Quandrel.SomerHop.Content;

/// <summary>Something to land on.</summary>
/// <param name="Gap">From the middle of the one before; 2 is one hop.</param>
/// <param name="Height">Above the floor.</param>
public readonly record struct Stop(float Gap, float Height = Stop.Low)
{
    public const float Low = .55f, TwoHops = 2.8f;

    /// <summary>A stool in place of a sofa.</summary>
    public bool IsSmall { get; init; }

    /// <summary>How far it floats to and fro along the way, and up and down.</summary>
    public float Drift { get; init; }
    public float Dive { get; init; }

    /// <summary>One hop falls short of it.</summary>
    public bool TakesTwo => Gap >= TwoHops;

    public bool IsStill => Drift == 0 && Dive == 0;

    /// <summary>Coins on the way to it.</summary>
    public int Coins { get; init; } = 1;

    /// <summary>The next one can be reached without it.</summary>
    public bool IsAside { get; init; }
}

/// <summary>One way through a room whose floor is no place to be. Each has an idea of its own.</summary>
public sealed record HopLevel(string Name, Surroundings Place, params Stop[] Stops)
{
    /// <summary>What has to be said before the first tap.</summary>
    public string Hint { get; init; } = "";

    /// <summary>Jumps between two landings.</summary>
    public int Jumps { get; init; } = 2;

    /// <summary>How far it lies from the last seat; one that floats needs room.</summary>
    public float Shore { get; init; } = 2;

    /// <summary>The notes of the landings, in half tones.</summary>
    public int[] Tune { get; init; } = [0, 4, 7, 4, 5, 9, 12, 9, 7, 11, 14, 11, 12, 16, 19, 16];

    private static readonly Stop Whale = new(2, .5f) { Dive = .6f };

    public static readonly HopLevel[] All =
    [
        // Whoever taps too often doesn't fall, but for the ferry to the shore one has to wait.
        new("Hop to it!", Surroundings.Lagoon, [.. Even(7), new(2.7f) { Drift = .9f, Coins = 0 }])
        {
            Hint = "Tap to flip!", Jumps = 1, Shore = 2.5f,
        },
        new("Once more in the air", Surroundings.Lagoon, Gaps(2, 3, 2.2f, 3, 2.2f, 3, 2.2f, 3, 2.2f)) { Hint = "Tap to flip!" },
        new("The floor is lava", Surroundings.Lava, Gaps(2, 2, 2, 3, 2.2f, 2, 2, 3, 2.2f, 2, 2, 3, 2.2f, 2)) { Hint = "Don't stop!" },
        new("Up the wardrobe", Surroundings.Lagoon,
        [
            new(2), new(2, 1.1f), new(2, 1.8f), new(2, 2.5f), new(2, 3.4f) { Coins = 3 }, new(2, 1.4f), new(3), new(2.2f, 1.5f), new(2, 2.6f),
            new(2, 3.8f) { Coins = 3 }, new(2.2f, 2.2f), new(2),
        ]),
        new("Mind the gap", Surroundings.Lava, Gaps(2, 2, 3, 2, 3, 2.2f, 2, 3, 3, 2, 3, 2.2f, 2, 3)),
        new("Gone adrift", Surroundings.Sunset,
        [
            new(2), new(2.3f) { Drift = .6f }, new(2), new(2), new(2.3f) { Drift = .7f }, new(2), new(2.4f) { Drift = .7f, Coins = 3 }, new(2),
            new(2.4f) { Drift = .7f }, new(2),
        ]) { Hint = "Wait for it..." },
        new("Small change", Surroundings.Night, Small(2, 2, 2, 3, 2.15f, 2, 3, 2.15f, 2, 2, 3, 2.15f, 2, 3, 2.15f)),
        new("Whale crossing", Surroundings.Lagoon,
        [
            new(2), Whale, new(2), Whale, Whale, new(2, 1.2f), Whale with { Coins = 3 }, Whale, new(2), Whale, Whale, new(2),
        ]) { Hint = "They come up for air" },
        new("Two ways through", Surroundings.Lava, [new(2), new(2), .. Fork(), .. Fork(), new(2), .. Fork(), .. Fork(), new(2)])
        {
            Hint = "High for coins, low for safety",
        },
        new("Presto!", Surroundings.Night, Row(22, .36f))
        {
            Hint = "Faster!", Tune = [0, 0, 7, 7, 9, 12, 9, 7, 5, 5, 4, 4, 2, 7, 2, 0, 12, 11, 9, 7, 5, 4, 2, 0],
        },
        new("Three in the air", Surroundings.Sunset, Gaps(2, 4.6f, 2, 5, 3, 4.8f, 2, 5, 2, 5)) { Hint = "Tap, tap, tap!", Jumps = 3 },
        new("Up the volcano", Surroundings.Lava,
        [
            new(2), new(2, .9f), new(2, 1.5f), new(3, 1.1f), new(2, .8f) { IsSmall = true }, new(2, 1.3f) { IsSmall = true }, new(2, 2),
            new(2.6f, 1.2f) { Drift = .6f }, new(2.4f, 1), new(2, .9f) { Dive = .5f }, new(2, 1.2f), new(3.2f, .8f), new(2, 1.4f), new(2, 2.1f),
            new(2, 2.8f), new(2, 3.6f) { Coins = 3 }, new(3, 2.4f), new(2, 1.6f), new(2, .9f) { IsSmall = true }, new(3, .8f), new(2, 1.4f),
        ]),

        new("Evening swim", Surroundings.Sunset,
        [
            new(2), Whale, new(2), new(2.4f) { Drift = .7f, Coins = 3 }, new(2, 1.2f), Whale with { Coins = 3 }, Whale, new(2),
            new(2.4f) { Drift = .7f }, new(2), Whale, new(2), Whale with { Coins = 3 }, new(2),
        ]) { Hint = "Who is awake?" },
        new("Stools on fire", Surroundings.Lava, Small(2, 3, 2.15f, 2, 3, 3, 2.15f, 3, 2.15f, 3, 3, 2.15f, 2, 3, 3.2f, 2.15f))
        {
            Hint = "Don't sit down!",
        },
        new("Moving house", Surroundings.Sunset,
        [
            new(2, 1.1f), new(2.6f, 1.4f) { Drift = .8f }, new(2, 2.1f), new(2, 3) { Coins = 3 }, new(3, 1.5f) { Drift = .8f }, new(2.4f, .8f),
            new(3, 1.8f), new(2, 2.7f), new(2, 3.6f) { Coins = 3 }, new(3, 2.4f), new(2.6f, 1.2f) { Drift = .9f }, new(2.4f),
        ]),
        new("Allegro", Surroundings.Night, Gaps(2, 2, 3, 2, 2, 3, 2, 2, 3, 2, 2, 3, 3, 3, 2, 2, 2, 2, 3, 2))
        {
            Hint = "One, two, and three-and!", Tune = [0, 4, 7, 12, 11, 7, 9, 5, 2, 4, 7, 0],
        },
        new("Leap day", Surroundings.Sunset, Gaps(4.6f, 2, 5, 4.6f, 3, 5, 2, 4.6f, 5, 2, 5)) { Hint = "Tap, tap, tap!", Jumps = 3 },
        new("High and low", Surroundings.Night, [new(2), .. Fork(), .. Fork(), new(3), .. Fork(), new(3), .. Fork(), .. Fork(), new(2)])
        {
            Hint = "High for coins, low for safety",
        },
    ];

    private static Stop[] Even(int count) => Row(count, Stop.Low);

    private static Stop[] Row(int count, float height) =>
        [.. Enumerable.Range(0, count).Select(i => new Stop(2, height) { Coins = i % 4 == 3 ? 3 : 1 })];

    private static Stop[] Gaps(params float[] gaps) => [.. gaps.Select(static gap => new Stop(gap) { Coins = gap < Stop.TwoHops ? 1 : 3 })];

    /// <summary>What takes two flips is as wide as ever. The next one is a little farther: a late hand comes down beyond the middle.</summary>
    private static Stop[] Small(params float[] gaps) => [.. gaps.Select(static gap => new Stop(gap) { IsSmall = gap < Stop.TwoHops, Coins = 2 })];

    /// <summary>Two low seats, and between them a tall one that only a second tap in the air leads to.</summary>
    private static Stop[] Fork() => [new(2) { Coins = 0 }, new(1, 1.35f) { IsSmall = true, IsAside = true, Coins = 4 }, new(1) { Coins = 0 }];
}
