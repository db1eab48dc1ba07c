namespace Quandrel.Application.SaveState;

using Quandrel.Application.Items;

/// <summary>How many of one home item the player holds.</summary>
public interface IInventoryItemSaveState
{
    ItemId ItemId { get; }
    int Amount { get; }
}
