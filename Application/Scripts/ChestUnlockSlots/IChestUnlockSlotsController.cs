namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Application.Experience;

/// <summary>The timed slots in which chests wait to be opened, and the choice of what happens to a new chest.</summary>
public interface IChestUnlockSlotsController
{
    /// <summary>Lets the player open a new chest or send it home; ends when that is decided.</summary>
    Task OpenUIForChoice(ChestId chest, string configType, string source, CancellationToken ct);

    IEnumerable<IChestUnlockSlotHandle> GetChestUnlockSlots();

    Task<bool> TryReducingHandleDurationWithRewardedAd(IChestUnlockSlotHandle handle, string placement, CancellationToken ct);

    /// <summary>Starts the timer.</summary>
    Task TrySchedulingChest(IChestUnlockSlotHandle handle, CancellationToken ct);

    Task<(bool Opened, IEnumerable<ExperienceAdditionStep> Steps)> TryOpeningChest(IChestUnlockSlotHandle handle, CancellationToken ct);

    void MarkSlotAsSeen(IChestUnlockSlotHandle handle);

    void RegisterListener(IChestUnlockSlotsCallbacks callbacks);

    Task SetupController(CancellationToken ct);

    void UnregisterListener(IChestUnlockSlotsCallbacks callbacks);

    /// <summary>Opens the chests of the slots.</summary>
    public interface IChestUnlockSlotsCallbacks
    {
        /// <summary>Opens a chest and claims its reward; the actions run before that. The steps are the experience it gave.</summary>
        Task<IEnumerable<ExperienceAdditionStep>> ChestClaimedSuccessfully(
            ChestId chestId, IReadOnlyList<Action> preClaimActions, bool showChestAnimation, CancellationToken ct);
    }
}
