/*
 * Collects the scene's tables and passes their cleaning events on as one event, so that a listener
 * need not subscribe to each table.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Runtime;

/// <summary>Finds the tables of the scene, bought or not.</summary>
public sealed class TableEngine : Component, ITableEngine
{
    private readonly List<ITable> _tables = [];

    public event Action<ITable>? OnTableCleaned;

    public IReadOnlyList<ITable> Tables => _tables;

    public void Setup()
    {
        // Inactive tables are included so that one bought later is already listed and heard. Each
        // call appends and subscribes again, so Setup should run once per engine.
        foreach (var table in Scenes.FindAll<CustomerTable>(includeInactive: true))
        {
            _tables.Add(table);
            table.OnTableCleaned += Tell;
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var table in _tables) table.OnTableCleaned -= Tell;
    }

    private void Tell(ITable table) => OnTableCleaned?.Invoke(table);
}
