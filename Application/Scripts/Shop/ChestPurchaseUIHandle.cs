namespace Quandrel.Application.Shop;

using Quandrel.Application.UI;

/// <summary>Plays the opening of a chest.</summary>
public sealed class ChestPurchaseUIHandle(ChestPurchaseUIHandle.ChestAnimationType chestType) : UIHandle
{
    public override string AddressableKey => "Application/ChestPurchaseUI";
    public override bool IsBlockingLowerUI => true;
    public ChestAnimationType ChestType { get; } = chestType;

    /// <summary>The looks of a chest.</summary>
    public enum ChestAnimationType
    {
        Common = 0,
        Epic = 1,
        Legendary = 2,
    }
}
