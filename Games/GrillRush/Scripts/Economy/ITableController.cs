/*
 * Lets callers find tables by state, number or seat, and watch whether one is free for guests. In
 * TableController the list stays empty until SetupAfterLevelLoad has found the scene's table
 * engine.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.Utils;
using R3;

/// <summary>Knows which tables can take customers.</summary>
public interface ITableController
{
    IReadOnlyList<ITable> Tables { get; }

    /// <summary>Bought, clean, and with a free seat.</summary>
    IEnumerable<ITable> AvailableTables { get; }

    IEnumerable<ITable> UnlockedTables { get; }

    ReadOnlyReactiveProperty<bool> HasTablesAvailable { get; }

    int DirtyTables { get; }

    int TablesWithBurgers { get; }

    void DirtyTable(int burgers, ITable table);

    Option<ITable> FindTableBySeat(Vector3 seatPosition);

    Option<ITable> GetTableByNumber(int number);

    void SetupAfterLevelLoad();

    void UpdateTablesClean();
}
