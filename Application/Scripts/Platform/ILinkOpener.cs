namespace Quandrel.Application.Platform;

/// <summary>Opens links outside the game: pages in the player's browser, addresses in their mail program.</summary>
public interface ILinkOpener
{
    /// <returns>False if there is nothing to open it with.</returns>
    Task<bool> Open(string link);
}
