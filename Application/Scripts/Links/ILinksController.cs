namespace Quandrel.Application.Links;

/// <summary>Takes players to pages and mails.</summary>
public interface ILinksController
{
    /// <summary>Opens it outside of the game. Where that fails, the game shows what the page says, or the address.</summary>
    void Open(string link);
}
