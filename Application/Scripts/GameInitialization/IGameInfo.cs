namespace Quandrel.Application.GameInitialization;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>What the rest of the system knows of a registered game.</summary>
public interface IGameInfo
{
    GameId GameId { get; }

    string DisplayName { get; }

    /// <summary>What the player reads on its door and on the way there.</summary>
    string NameOnDoor => DisplayName;

    /// <summary>Two or three letters; remote unlock orders name games by it.</summary>
    string ShortCode { get; }

    /// <summary>The milestone level at which the game's top bar unlocks.</summary>
    int RequiredMilestoneLevelForUnlock { get; }

    /// <summary>Whether a player has to reach a level before the game is his; the others, such as the home, are there from the start.</summary>
    bool IsOpenedByLevel => true;

    /// <summary>It brings neither gold nor chests, and says so before one chooses it.</summary>
    bool IsForFun => false;

    /// <summary>Whether each star is a level, so that stars tell how far the player is.</summary>
    bool CountsStars => false;

    /// <summary>Whether boost tokens can be spent in it.</summary>
    bool HasBoosts => false;

    /// <summary>What fills the bar of its task, where that can't be seen; else empty.</summary>
    string AboutTask => "";

    Task<IDisposableAsset<Sprite>> LoadGameBanner(CancellationToken ct);

    Task<IDisposableAsset<Sprite>> LoadGameIcon(CancellationToken ct);
}
