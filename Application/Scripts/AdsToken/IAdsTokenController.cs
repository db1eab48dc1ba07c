namespace Quandrel.Application.AdsToken;

/// <summary>Counts, for each upgrade, how often the player may still take it for a video.</summary>
public interface IAdsTokenController
{
    /// <summary>None while the player has not come far enough to be offered videos.</summary>
    int GetTokenCountWithEnoughProgressFor(string id);

    int GetTokenCountFor(string id);

    /// <summary>False when the upgrade holds that many already.</summary>
    bool TryAddToken(string id, int max);

    bool TryUseToken(string id);
}
