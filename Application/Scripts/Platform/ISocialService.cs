namespace Quandrel.Application.Platform;

/// <summary>The outside service of a social network.</summary>
public interface ISocialService
{
    bool IsInitialized { get; }

    Task Initialize();

    /// <summary>Reports that the player has the application before them.</summary>
    void ActivateApp();

    /// <summary>Asks for the link with which the game was installed.</summary>
    Task<SocialLink> FetchDeferredLink();

    void LogAppEvent(string name, IReadOnlyDictionary<string, object>? parameters);
}
