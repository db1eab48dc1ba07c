namespace Quandrel.Playtest;

/// <summary>What a guest brings along.</summary>
/// <param name="PutFiles">Puts his files where the game finds them.</param>
internal sealed record Past(string Name, Action PutFiles)
{
    private const string Coins = """
        {
            "SessionCount": 2, "SoftCurrency": 284, "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "ChestUnlocks": { "TutorialChestsGiven": 1, "ChestUnlockSlots": [ { "Data": { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Config": "tutorial" } } ] }
        }
        """;

    /// <summary>Nothing; coins for land, and a chest that waits; an hour of play; an evening of it, and a home with many rooms.</summary>
    public static IReadOnlyList<Past> All { get; } =
    [
        new("new", static () => { }),
        new("coins", static () => Playthrough.Store(Coins)),
        new("hour", static () => EarlierSave.Restore("Hour")),
        new("evening", static () => EarlierSave.Restore("Evening")),
    ];
}
