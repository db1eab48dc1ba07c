/*
 * Adds experience for chests and unlocked sections, and shows it with the levels it brings.
 * Experience is added when a chest is taken or an unlock starts, but its steps wait in a list
 * until the matching later callback hands them to ShowEarned. That either only fills the bar or,
 * when a level is due and nobody else is at it, goes through the levels one by one; HandleLevelUps
 * does the same for levels already pending. Both hold _isTakingLevels meanwhile and give it back
 * in EndParty. RegisterEvents must be called for the callbacks to arrive, and Dispose undoes it.
 */
namespace Quandrel.Home.ExperienceFaucets;

using Quandrel.AddressableResources;
using Quandrel.Application;
using Quandrel.Application.Experience;
using Quandrel.Application.Rewards;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.ChestItems;
using Quandrel.Home.Grid;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Utils;

/// <inheritdoc cref="IExperienceDispenserController"/>
public sealed class ExperienceDispenserController(
    IAddressableResourcesProvider<IExperienceFaucetConfig> faucetConfigProvider,
    CancellationToken cancellationToken,
    IGridController gridController,
    IChestItemsController chestItemsController,
    IExperienceController experienceController,
    ILevelUpRewardsController levelUpRewardsController,
    IMainButtonsController mainButtonsController,
    IUIController uiController,
    IUIBlockerController uiBlockerController)
    : IExperienceDispenserController, IChestItemsController.IChestOpenedCallbackListener, IGridController.ISectionUnlockListener,
    IInitializable, IDisposable
{
    private const string CHEST_OPEN = "chest_open", GRID_UNLOCK = "grid_unlock", CHEATING = "cheating";
    private const float PauseBetweenLevels = 0.3f;

    /// <summary>Stored already, to be shown when the chest has been looked into, or the section stands.</summary>
    private readonly List<ExperienceAdditionStep> _forChest = [], _forSection = [];

    /// <summary>
    /// Empty until the load begun by Initialize is done; chests and sections add no experience
    /// before that.
    /// </summary>
    private Option<IExperienceFaucetConfig> _faucetConfig;

    /// <summary>A chest and a new section can bring the same level; who comes second leaves it to the first.</summary>
    private bool _isTakingLevels;
    private CancellationTokenSource? _backdrop;

    public void Initialize() => SetupController().Forget();

    public void RegisterEvents()
    {
        gridController.RegisterSectionUnlockListener(this);
        chestItemsController.RegisterListener(this);
    }

    public void Dispose()
    {
        gridController.UnregisterSectionUnlockListener(this);
        chestItemsController.UnregisterListener(this);
    }

    public void ChestTaken()
    {
        foreach (var config in _faucetConfig) _forChest.AddRange(experienceController.AddExperience(config.ObtainNormalItem, CHEST_OPEN));
    }

    public Task ChestOpened(CancellationToken ct) => ShowEarned(_forChest, cancellationToken);

    public void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig)
    {
        foreach (var config in _faucetConfig) _forSection.AddRange(experienceController.AddExperience(config.GridPurchase, GRID_UNLOCK));
    }

    public Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct) => ShowEarned(_forSection, ct);

    /// <summary>For developers.</summary>
    public void CHEAT_CheatExperience(int amount) =>
        ShowEarned([.. experienceController.AddExperience(amount, CHEATING)], cancellationToken).Forget();

    public async Task HandleLevelUps(CancellationToken ct)
    {
        // Unlike ShowEarned, which leaves the levels to the first taker, this waits for it to end;
        // what was taken is then no longer pending, and the loop may find nothing to do.
        if (_isTakingLevels) await Wait.Until(() => !_isTakingLevels, ct);
        _isTakingLevels = true;
        try { await TakeLevels(ct); }
        finally { EndParty(); }
    }

    private async Task SetupController() => _faucetConfig = await faucetConfigProvider.Get(cancellationToken);

    /// <summary>A new level is prepared while the bar fills, and shown after it. Else the bar fills by itself.</summary>
    private async Task ShowEarned(List<ExperienceAdditionStep> earned, CancellationToken ct)
    {
        // Copied and cleared before the first await, so that steps added during the show are kept
        // for the next one and none is shown twice.
        var steps = earned.ToList();
        earned.Clear();
        if (steps.Count == 0) return;
        // The steps go to the bar even when the level is left to another taker, whose loop asks
        // for pending levels again after each one.
        if (!experienceController.HasPendingLevel || _isTakingLevels)
        {
            mainButtonsController.ShowExperienceDispatchSteps(steps, ct).Forget();
            return;
        }

        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        _isTakingLevels = true;
        try
        {
            // Begun before the bar and awaited together with it, so the two run side by side; the
            // later await only fetches the finished result.
            var handlers = PrepareLevelUp(ct);
            await Wait.All(mainButtonsController.ShowExperienceDispatchSteps(steps, ct), handlers);
            if (await HandleLevelUp(await handlers, ct)) await TakeLevels(ct);
        }
        finally { EndParty(); }
    }

    private void EndParty()
    {
        // Called from finally blocks, so that failure and cancellation free the flag too; left
        // set, it would keep HandleLevelUps waiting and ShowEarned from showing any level.
        _isTakingLevels = false;
        _backdrop?.Cancel();
        _backdrop = null;
    }

    /// <summary>Behind several levels in a row, so that the house does not show between their chests.</summary>
    private void RaiseBackdrop(CancellationToken ct)
    {
        // One backdrop serves the whole row, until EndParty cancels it or ct ends.
        if (_backdrop is not null) return;
        _backdrop = CancellationTokenSource.CreateLinkedTokenSource(ct);
        uiController.ShowUI(new PregameUIHandle(), _backdrop.Token).Forget();
    }

    private async Task TakeLevels(CancellationToken ct)
    {
        while (experienceController.HasPendingLevel)
            if (!await HandleLevelUp(await PrepareLevelUp(ct), ct)) return;     // a level that cannot be had would be asked for for ever
    }

    private Task<IReadOnlyList<Option<IRewardHandler>>> PrepareLevelUp(CancellationToken ct) =>
        levelUpRewardsController.PrepareLevelUp(experienceController.SavedLevel + 1, ct);

    private async Task<bool> HandleLevelUp(IReadOnlyList<Option<IRewardHandler>> handlers, CancellationToken ct)
    {
        // Read before LevelUp moves the saved level on. From 4 with two levels due, the first pass
        // gives 5 and raises the backdrop, and the second gives 6 and finds none pending.
        int level = experienceController.SavedLevel + 1;
        if (!experienceController.LevelUp())
        {
            foreach (var handler in handlers.ExtractValues()) handler.Dispose();        // or what is in them could not be won before the next start
            Log.Error("Has pending level and level up were out of sync");
            return false;
        }

        // Provided before the screen opens, so that cancelling the screen comes too late to hold
        // back the rewards.
        levelUpRewardsController.ProvideLevelRewards(level, handlers);
        if (experienceController.HasPendingLevel) RaiseBackdrop(ct);
        await levelUpRewardsController.ShowUI(level, handlers, ct);
        await Wait.Seconds(PauseBetweenLevels, ct);
        return true;
    }
}
