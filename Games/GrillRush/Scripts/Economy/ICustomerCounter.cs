namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;

/// <summary>A counter that sells what lies on its tray.</summary>
public interface ICustomerCounter : ITickTimeable
{
    IPileOfThingsSink Sink { get; }

    CarryableItemType SoldGoodsType { get; }

    int AmountAvailable { get; }

    IMoneyProvider MoneyPile { get; }

    bool IsStaffedByEmployee { get; }

    bool IsStaffedByPlayer { get; }
}
