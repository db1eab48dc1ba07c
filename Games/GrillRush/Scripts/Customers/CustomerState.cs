namespace Quandrel.GrillRush.Customers;

/// <summary>Where a customer's visit stands.</summary>
public enum CustomerState
{
    WaitingInLine = 0,
    AtCounter = 1,
    AtTable = 2,
    Leaving = 3,
    MovingToTable = 4,
    FillingOrder = 5,
}
