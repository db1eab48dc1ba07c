namespace Quandrel.Application.ChestUnlockSlots;

/// <summary>Asks what shall happen to a chest for which there is no slot.</summary>
public sealed class ChestSlotsFullConfirmationUIHandle(
    int purchaseCost, ChestSlotsFullConfirmationUIHandle.WindowHandler handler, CancellationToken cancellationToken) : ChestDecisionUIHandle
{
    public override string AddressableKey => "ChestSlotsFullConfirmationUI";
    public override bool IsBlockingLowerUI => true;
    public int PurchaseCost { get; } = purchaseCost;
    public WindowHandler Handler { get; } = handler;
    public CancellationToken CancellationToken { get; } = cancellationToken;

    /// <summary>Does what the player has chosen.</summary>
    /// <param name="onPurchase">Opens the chest; told whether the player buys at first sight. False leaves the screen open.</param>
    /// <param name="confirmationOpen">The player was asked whether they are sure; told the price.</param>
    public sealed class WindowHandler(Func<bool, CancellationToken, Task<bool>> onPurchase, Func<bool> onDiscard, Action<int> confirmationOpen)
    {
        public Func<bool, CancellationToken, Task<bool>> OnPurchase { get; } = onPurchase;
        public Func<bool> OnDiscard { get; } = onDiscard;
        public Action<int> OnConfirmationWindowOpen { get; } = confirmationOpen;
    }
}
