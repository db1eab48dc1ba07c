namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Application.Experience;

/// <summary>Asks what shall happen to a new chest.</summary>
public sealed class ChestUnlockSlotsUIHandle(
    ChestId chestObtained,
    string configType,
    string source,
    int chestUnlockPremiumCost,
    bool showPurchaseOption,
    CancellationToken cancellationToken,
    ChestUnlockSlotsUIHandle.ICallbacks callbacks) : ChestDecisionUIHandle
{
    public override string AddressableKey => "Application/ChestUnlockSlotUI";
    public override bool IsBlockingLowerUI => true;
    public ChestId ChestObtained { get; } = chestObtained;
    public string ConfigType { get; set; } = configType;

    /// <summary>Where the chest came from, for reports.</summary>
    public string Source { get; set; } = source;

    public int ChestUnlockPremiumCost { get; } = chestUnlockPremiumCost;
    public bool ShowPurchaseOption { get; } = showPurchaseOption;

    /// <summary>How long it takes to open at home for nothing.</summary>
    public TimeSpan TimeAtHome { get; init; }

    public CancellationToken CancellationToken { get; } = cancellationToken;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Does what the player has chosen.</summary>
    public interface ICallbacks
    {
        void OnClaimButtonPress();

        /// <summary>Opens the chest for its price; without success the player may choose again.</summary>
        Task<(bool Success, IEnumerable<ExperienceAdditionStep> Steps)> ClaimInstantChest(
            ChestId chestId, string configType, string source, CancellationToken ct);

        Task<ChestSendHomeResult> ChestSentHome(ChestId chestId, string configType, string source, CancellationToken ct);
    }

    /// <summary>What became of a chest that was sent home.</summary>
    public enum ChestSendHomeResult
    {
        WasSlotted = 0,
        Discarded = 1,
        Purchased = 2,
    }
}
