namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>A game that somebody plays for a living, round after round. It lies with the game, in <c>Plays/</c>, and is found by its type.</summary>
/// <param name="game">Its name on the selection.</param>
/// <param name="id">Its name in the order in which games open.</param>
internal abstract class Trade(string game, string id)
{
    private const float Patience = 60;

    /// <summary>
    /// What may lie between two rounds. A video, whenever there is one, goes to what pays most: a prize once more. Chests for which there is
    /// no room are thrown away.
    /// </summary>
    private static readonly string[] Keys =
    [
        "Double reward", "Claim X4", "Claim All", "Yes, throw it away", "Throw it away", "Send home", "Continue", "Claim", "Run on", "No thanks",
    ];

    /// <summary>One for each game that pays.</summary>
    public static IReadOnlyList<Trade> All { get; } = [.. typeof(Trade).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Trade)) && !type.IsAbstract)
        .Select(static type => (Trade)Activator.CreateInstance(type)!).OrderBy(static trade => trade.Id, StringComparer.Ordinal)];

    public string Game => game;

    public string Id => id;

    /// <summary>What is stored of earlier rounds: neither the first ones, which teach, nor late ones.</summary>
    public virtual string Record => "{}";

    /// <summary>What each new round shows for the first time, where that is something that everybody notices.</summary>
    public virtual IEnumerable<string> Sights => [];

    /// <summary>How long he works.</summary>
    public virtual float Minutes => 10;

    /// <summary>How often he does: what he earns is chance, too.</summary>
    public virtual int Shifts => 1;

    /// <summary>Whether there is nothing left to work for.</summary>
    public virtual bool IsDone => false;

    /// <summary>Once, before the first round.</summary>
    public virtual void Begin(Player player) { }

    /// <summary>From the moment in which a round can begin to the one in which its result is told.</summary>
    public abstract Task PlayRound(Player player, bool wins);

    protected abstract bool CanBegin { get; }

    /// <summary>Answers whatever is asked until the next round can begin.</summary>
    /// <returns>How many chests were thrown away.</returns>
    public async Task<int> GoOn(Player player, Skill skill)
    {
        int chests = 0;
        double latest = Clock.RealTime + Patience;
        while (!CanBegin || Array.Exists(Keys, static key => Sight.FindButton(key) is not null))
        {
            if (Clock.RealTime > latest) throw new PlayException($"{Game} does not go on. On the screen: {Sight.Describe()}");
            if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key)
            {
                await player.Rest(skill.Thought);
                if (key is "Throw it away") chests++;
                if (Sight.FindButton(key) is not null) await player.Press(key);
            }

            await player.Rest(.3);
        }

        await player.Rest(skill.Thought);
        return chests;
    }
}
