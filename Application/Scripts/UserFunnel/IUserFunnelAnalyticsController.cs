namespace Quandrel.Application.UserFunnel;

/// <summary>Reports how far a new player gets, one step after the other and each only once.</summary>
public interface IUserFunnelAnalyticsController
{
    /// <summary>Any game but the home and the hub was entered.</summary>
    void HandleStartGame();

    /// <summary>The games' chest bar has grown to this.</summary>
    void HandleChestProgress(Permille progress);

    void HandleOpenChest();

    /// <summary>The home or the hub was entered.</summary>
    void HandleStartMeta();

    void HandlePlayerLevelUp(int level);
}
