namespace Quandrel.GrillRush.SaveState;

/// <summary>Somebody who sits at a table.</summary>
public interface ICustomerSaveState
{
    int BurgerCount { get; }

    int SeatIndex { get; }
}
