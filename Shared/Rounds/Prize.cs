namespace Quandrel.Shared.Rounds;

using Quandrel.Application;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Utils;

/// <summary>What a finished level, race or task is worth.</summary>
/// <param name="Source">Names the gain of experience in reports.</param>
public sealed record Prize(int Coins, int Experience, string Source)
{
    /// <summary>Gets one step further; once finished, it fills the chest bar.</summary>
    public Option<GameTask> Task { get; init; }

    /// <summary>Fills the chest bar by so much, whatever the task does.</summary>
    public Permille ChestProgress { get; init; }

    /// <summary>What a game pays in a currency of its own, for the offer to double the prize.</summary>
    public IGameEconomyIncreaseHandle GameEconomy { get; init; } = new EmptyEconomyHandle();

    /// <summary>Whether the counter of coins rises now, or only with <see cref="Winnings.Show"/>.</summary>
    public bool IsCountedAtOnce { get; init; }
}
