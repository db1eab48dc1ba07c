namespace Quandrel.GrillRush.Economy;

/// <summary>All tables of the scene.</summary>
public interface ITableEngine
{
    event Action<ITable>? OnTableCleaned;

    IReadOnlyList<ITable> Tables { get; }

    void Setup();
}
