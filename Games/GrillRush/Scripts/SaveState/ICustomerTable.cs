namespace Quandrel.GrillRush.SaveState;

/// <summary>Who sits at a table.</summary>
public interface ICustomerTable
{
    IEnumerable<ICustomerSaveState> SeatIndexes { get; }
}
