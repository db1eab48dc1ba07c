namespace Quandrel.Application.Rewards.GameUnlock;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Opens a game, and shows which.</summary>
public sealed class GameUnlockRewardHandler(
    IGameUnlockRewardConfig gameUnlockRewardConfig, IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider, IUIController uiController)
    : RewardHandler
{
    private readonly IGameUnlockRewardConfig _gameUnlockRewardConfig = gameUnlockRewardConfig;
    private readonly IGameUnlockingController _gameUnlockingController = gameUnlockingController;
    private readonly IGameInfoProvider _gameInfoProvider = gameInfoProvider;
    private readonly IUIController _uiController = uiController;

    protected override Task Load(CancellationToken ct) => Task.CompletedTask;

    protected override void Claim(string source) => _gameUnlockingController.UnlockSpecificGame(_gameUnlockRewardConfig.GameId);

    protected override async Task Show(CancellationToken ct)
    {
        var found = _gameInfoProvider.GetGameInfo(_gameUnlockRewardConfig.GameId);
        if (!found.HasValue) Log.Error($"Unable to get game info for {_gameUnlockRewardConfig.GameId}");
        foreach (var gameInfo in found) await _uiController.ShowUI(new GameUnlockRewardUIHandle(gameInfo), ct);
    }

    protected override void Dispose() { }
}
