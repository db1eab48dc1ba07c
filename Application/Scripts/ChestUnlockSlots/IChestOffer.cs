namespace Quandrel.Application.ChestUnlockSlots;

/// <summary>Offers to open a chest now.</summary>
public interface IChestOffer
{
    /// <summary>In gems; 0 for a gift.</summary>
    int Price { get; }
}
