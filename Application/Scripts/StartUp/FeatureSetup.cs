/*
 * Starts the loading of seven services together and completes when they all have, so the whole
 * takes about as long as the slowest of them.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Application.Ads;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.IAP;
using Quandrel.Application.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;

/// <summary>The services that load something of their own before they can be used.</summary>
public sealed class FeatureSetup(
    IAdsController adsController,
    IGameUnlockingController gameUnlockingController,
    ILevelUpRewardsController levelUpRewardsController,
    IIAPController iapController,
    IExperienceController experienceController,
    IChestUnlockSlotsController chestUnlockSlotsController,
    ISoundsController soundsController)
{
    /// <summary>
    /// The calls are made in this order, but none is awaited before the next. A service listed here
    /// must therefore not count on another one being ready, and one that needs such an order has to
    /// be awaited apart.
    /// </summary>
    public Task Run(CancellationToken ct) => Wait.All(
        adsController.Initialize(ct),
        gameUnlockingController.LoadConfigs(ct),
        levelUpRewardsController.LoadConfigs(ct),
        iapController.Initialize(ct),
        experienceController.SetupController(ct),
        chestUnlockSlotsController.SetupController(ct),
        soundsController.Setup(ct));
}
