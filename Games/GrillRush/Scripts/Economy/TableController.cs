/*
 * Answers questions about the scene's tables and publishes whether one of them can take guests.
 * SetupAfterLevelLoad fetches the table engine from the scene root; until then the queries run on
 * an empty list. The counts and filters are worked out afresh from the tables, whereas
 * HasTablesAvailable is a stored value that only UpdateTablesClean changes.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>Answers for all tables.</summary>
public sealed class TableController(ISceneEnginesController sceneEnginesController) : ITableController, IDisposable
{
    private readonly ReactiveProperty<bool> _tableAvailable = new(false);
    private Option<ITableEngine> _engine;

    public IReadOnlyList<ITable> Tables => _engine.Match(static engine => engine.Tables, static () => []);

    /// <summary>
    /// Evaluated lazily, so a table that fills up during the enumeration is judged by its state at
    /// the moment it is reached.
    /// </summary>
    public IEnumerable<ITable> AvailableTables => Tables.Where(static table => table is { IsUnlocked: true, IsServiceable: true });

    public IEnumerable<ITable> UnlockedTables => Tables.Where(static table => table.IsUnlocked);

    public ReadOnlyReactiveProperty<bool> HasTablesAvailable => _tableAvailable;

    public int DirtyTables => Tables.Count(static table => table.HasTrash);

    public int TablesWithBurgers => Tables.Count(static table => table.HasBurgersLeft);

    public void DirtyTable(int burgers, ITable table) => table.ActivateTrashPile(burgers);

    public Option<ITable> FindTableBySeat(Vector3 seatPosition) => Find(table => table.IsCustomerSeated(seatPosition));

    public Option<ITable> GetTableByNumber(int number) => Find(table => table.TableNumber == number);

    public void SetupAfterLevelLoad()
    {
        // An option is looped over like a list of at most one, so the body is skipped when the
        // scene has no table engine.
        _engine = sceneEnginesController.GetEngineAtSceneRoot<ITableEngine>();
        foreach (var engine in _engine)
        {
            // Setup comes first because it fills the engine's table list, which UpdateTablesClean
            // reads two lines on.
            engine.Setup();
            engine.OnTableCleaned += UpdateTablesClean;
            UpdateTablesClean();
        }
    }

    /// <summary>
    /// Has to be called after a change that no cleaning event reports, such as a seat being taken.
    /// The first suitable table settles it: with one locked, one full and one free table, the third
    /// sets true and ends the search.
    /// </summary>
    public void UpdateTablesClean()
    {
        foreach (var table in Tables)
        {
            if (table is not { IsUnlocked: true, IsServiceable: true }) continue;
            _tableAvailable.Value = true;
            return;
        }

        _tableAvailable.Value = false;
    }

    public void Dispose()
    {
        foreach (var engine in _engine) engine.OnTableCleaned -= UpdateTablesClean;
    }

    /// <summary>
    /// Fits the event's signature, and gives Dispose the same method to remove that setup added.
    /// </summary>
    private void UpdateTablesClean(ITable table) => UpdateTablesClean();

    /// <summary>
    /// Takes the first match in list order, and returns an empty option when no table fits.
    /// </summary>
    private Option<ITable> Find(Func<ITable, bool> isMeant)
    {
        foreach (var table in Tables)
            if (isMeant(table)) return table.ToOption();
        return default;
    }
}
