namespace Quandrel.Application.SaveState;

using System.Text;
using System.Text.Json.Nodes;
using Quandrel.Application.SaveState.Migration;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <content>
/// Reads the save. A damaged one gives way to the last good one, and only where there is none a new game begins. A save that cannot be
/// opened is no reason for either: then there is no start.
/// </content>
public sealed partial class SaveStateController
{
    private static readonly BaseMigration[] MIGRATIONS =
        [new MigrateToGameSaveStates(), new MigrateGameNamesToLowerCase(), new MigrateToChestSlots()];

    public SaveRecovery Recovery { get; private set; }

    private ApplicationSaveState Load()
    {
        try
        {
            foreach (string json in fileAccess.GetJson())
            {
                var document = Read(json, out bool isWhole);
                if (isWhole) KeepAsGood(json);
                else fileAccess.KeepFile();
                return document;
            }
        }
        catch (Exception error) when (IsDamage(error))
        {
            Log.Error(error, "The save is damaged; it is kept beside a new one");
            fileAccess.KeepFile();
            Recovery = SaveRecovery.NewGame;
        }

        return LoadGood() ?? new();
    }

    private ApplicationSaveState? LoadGood()
    {
        try
        {
            foreach (string json in fileAccess.GetGoodJson())
            {
                var document = Read(json, out _);
                Recovery = SaveRecovery.LastGoodSave;
                return document;
            }
        }
        catch (Exception error) when (IsDamage(error)) { Log.Error(error, "The last good save is damaged too"); }

        return null;
    }

    private ApplicationSaveState Read(string json, out bool isWhole)
    {
        var document = SaveStateJson.Read<ApplicationSaveState>(Encoding.UTF8.GetBytes(json), out isWhole, Migrate) ?? new();
        foreach (var record in document.GameSaveStates?.Values.AsEnumerable() ?? []) record.Damaged = fileAccess.KeepFile;
        return document;
    }

    /// <summary>Only what can be read again replaces the copy.</summary>
    private void KeepIfGood(ReadOnlyMemory<byte> json)
    {
        SaveStateJson.Read<ApplicationSaveState>(json, out bool isWhole);
        if (isWhole) KeepAsGood(Encoding.UTF8.GetString(json.Span));
    }

    /// <summary>Most starts find what the end before them has kept.</summary>
    private void KeepAsGood(string json)
    {
        try
        {
            if (!IsKept(json)) fileAccess.WriteGoodJson(Encoding.UTF8.GetBytes(json));
        }
        catch (Exception error) { Log.Warning($"There is no new copy of the good save: {error.Message}"); }
    }

    private bool IsKept(string json)
    {
        try { return fileAccess.GetGoodJson().Is(json); }
        catch (Exception error) when (IsDamage(error)) { return false; }
    }

    private static void Migrate(JsonObject tree)
    {
        foreach (var migration in MIGRATIONS) migration.Migrate(tree);
    }

    private static bool IsDamage(Exception error) => error is not (IOException or UnauthorizedAccessException);
}
