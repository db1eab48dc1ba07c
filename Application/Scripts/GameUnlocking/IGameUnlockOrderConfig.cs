namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;

/// <summary>The order in which games open to a player.</summary>
public interface IGameUnlockOrderConfig
{
    IEnumerable<GameId> UnlockOrder { get; }
}
