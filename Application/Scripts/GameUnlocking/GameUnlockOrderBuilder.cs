/*
 * Turns a key into an unlock order by matching its parts, in their sequence, against the short
 * codes of the registered games. GameUnlockingController tries it when no authored order carries
 * the key.
 */
namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Builds an unlock order from a key that lists the short codes of games, such as "pd-tf-fs".</summary>
public static class GameUnlockOrderBuilder
{
    public static Option<IGameUnlockOrderConfig> TryBuildUnlockOrderConfigFromKey(string? key, IGameInfoProvider gameInfoProvider)
    {
        if (string.IsNullOrWhiteSpace(key))
        {
            Log.Warning("GameUnlockOrderBuilder: key is null or whitespace");
            return default;
        }

        var order = new List<GameId>();
        IGameInfo[] games = [.. gameInfoProvider.AllGameInfos];
        foreach (string part in key.Split('-', StringSplitOptions.TrimEntries))
        {
            // Case is ignored and unknown codes are skipped. A game enters once: "pd-PD" gives one
            // entry if a single game has that code.
            var game = games.FirstOrDefault(game => game.ShortCode.Equals(part, StringComparison.OrdinalIgnoreCase) && !order.Contains(game.GameId));
            if (game is not null) order.Add(game.GameId);
        }

        // A key without any known code gives no order, which lets the caller fall back.
        return order.Count > 0 ? new(new GeneratedUnlockOrderConfig(order)) : default;
    }

    private sealed class GeneratedUnlockOrderConfig(IEnumerable<GameId> unlockOrder) : IGameUnlockOrderConfig
    {
        public IEnumerable<GameId> UnlockOrder { get; } = unlockOrder;
    }
}
