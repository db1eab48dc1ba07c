namespace Quandrel.GameSelection;

using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Pets;
using Quandrel.Application.Shop;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;

/// <summary>
/// What waits for players at home: their new levels, and what was paid for in the meantime. Every way home ends at the selection, so as
/// long as no home is among the games, it is handed over here.
/// </summary>
public sealed class Homecoming(
    IGameInfoProvider gameInfoProvider, IExperienceController experienceController, ILevelUpRewardsController levelUpRewardsController,
    IPetsController petsController, IShopController shopController, IUIBlockerController uiBlockerController)
{
    private const float PauseBetweenLevels = 0.3f;

    /// <summary>A gift in trouble keeps nobody from playing: it waits until the next visit.</summary>
    public async Task Welcome(CancellationToken ct)
    {
        if (gameInfoProvider.GetGameInfo(CommonGameIds.HOME).HasValue) return;
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await Try(TakeLevels, "Taking new levels");
        await Try(shopController.ProcessUnhandledPurchases, "Handing over what was bought");

        async Task Try(Func<CancellationToken, Task> step, string what)
        {
            try { await step(ct); }
            catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, what); }
        }
    }

    private async Task TakeLevels(CancellationToken ct)
    {
        petsController.TryUnlockingPetsFeature();       // they are among the rewards
        while (experienceController.HasPendingLevel)
        {
            int level = experienceController.SavedLevel + 1;
            var chests = await levelUpRewardsController.PrepareLevelUp(level, ct);
            if (!experienceController.LevelUp())
            {
                foreach (var chest in chests)
                    foreach (var handler in chest) handler.Dispose();       // or what is in them could not be won before the next start
                throw new InvalidOperationException("Has pending level and level up were out of sync");
            }

            levelUpRewardsController.ProvideLevelRewards(level, chests);
            await levelUpRewardsController.ShowUI(level, chests, ct);
            await Wait.Seconds(PauseBetweenLevels, ct);
        }
    }
}
