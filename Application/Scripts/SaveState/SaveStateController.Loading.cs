namespace Quandrel.Application.SaveState;

using System.Runtime.ExceptionServices;
using System.Text;
using System.Text.Json;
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

    /// <summary>What the copy held at the start, whatever replaces it later.</summary>
    private GoodSave? _good;

    public SaveRecovery Recovery { get; private set; }

    private ApplicationSaveState Load()
    {
        Exception? heldGood = null;
        try
        {
            foreach (string json in fileAccess.GetGoodJson()) _good = new(json);
        }
        catch (Exception error) when (!IsDamage(error)) { heldGood = error; }
        catch (Exception error) { Log.Error(error, "The last good save is damaged"); }

        try
        {
            foreach (string json in fileAccess.GetJson())
            {
                var document = Read(json, out bool isWhole);
                if (isWhole) KeepAsGood(document, json);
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

        if (heldGood is not null) ExceptionDispatchInfo.Throw(heldGood);
        if (_good?.Document is not { } good) return new();
        Recovery = SaveRecovery.LastGoodSave;
        foreach (var record in good.GameSaveStates?.Values.AsEnumerable() ?? []) record.Damaged = fileAccess.KeepFile;
        return good;
    }

    private ApplicationSaveState Read(string json, out bool isWhole)
    {
        var text = Encoding.UTF8.GetBytes(json);
        var document = SaveStateJson.Read<ApplicationSaveState>(text, out isWhole, Migrate) ?? new();
        var good = _good?.Json == json ? null : _good?.Document;
        if (!isWhole && good is not null) document = SaveStateJson.Mend<ApplicationSaveState>(text, _good!.Text, Migrate) ?? document;
        // The game names its version in every save. What names none was not written by it, and must not replace the last good one.
        if (document.LastSavedVersion is null && good?.LastSavedVersion is not null)
            throw new JsonException("The text is JSON, but the game has not written it.");
        foreach (var (game, record) in document.GameSaveStates ?? [])
            (record.Damaged, record.Spare) = (fileAccess.KeepFile, good?.GameSaveStates?.GetValueOrDefault(game));
        return document;
    }

    /// <summary>Only what can be read again replaces the copy.</summary>
    private void KeepIfGood(ApplicationSaveState document, ReadOnlyMemory<byte> json)
    {
        SaveStateJson.Read<ApplicationSaveState>(json, out bool isWhole);
        if (isWhole) KeepAsGood(document, Encoding.UTF8.GetString(json.Span));
    }

    /// <summary>Most starts find what the end before them has kept.</summary>
    private void KeepAsGood(ApplicationSaveState document, string json)
    {
        try
        {
            json = KeepWhatNobodyRead(document, json);
            if (json != _good?.Json) fileAccess.WriteGoodJson(Encoding.UTF8.GetBytes(json));
        }
        catch (Exception error) { Log.Warning($"There is no new copy of the good save: {error.Message}"); }
    }

    /// <summary>Only a game can tell whether its record is whole. Of one that has not been asked for, the copy keeps the text that was.</summary>
    private static string KeepWhatNobodyRead(ApplicationSaveState document, string json)
    {
        JsonNode? tree = null;
        foreach (var (game, record) in document.GameSaveStates ?? [])
        {
            if (record.IsRead || record.Spare is not { } spare || spare.Text.Span.SequenceEqual(record.Text.Span)) continue;
            tree ??= JsonNode.Parse(json)!;
            tree[nameof(ApplicationSaveState.GameSaveStates)]![game] = JsonNode.Parse(spare.Text.Span);
        }

        return tree?.ToJsonString(SaveStateJson.Options) ?? json;
    }

    private static void Migrate(JsonObject tree)
    {
        foreach (var migration in MIGRATIONS) migration.Migrate(tree);
        if (tree.Count > 0 && !tree.Any(static member => typeof(ApplicationSaveState).GetField(member.Key) is not null))
            throw new JsonException("The text is JSON, but no save of this game.");
    }

    private static bool IsDamage(Exception error) => error is not (IOException or UnauthorizedAccessException);

    /// <summary>The copy, read only when something is wanted from it.</summary>
    private sealed class GoodSave(string json)
    {
        private readonly Lazy<ApplicationSaveState?> _document = new(() => Parse(json));

        public string Json => json;

        public byte[] Text => Encoding.UTF8.GetBytes(json);

        public ApplicationSaveState? Document => _document.Value;

        private static ApplicationSaveState? Parse(string json)
        {
            try { return SaveStateJson.Read<ApplicationSaveState>(Encoding.UTF8.GetBytes(json), out _, Migrate); }
            catch (Exception error) when (IsDamage(error))
            {
                Log.Error(error, "The last good save is damaged");
                return null;
            }
        }
    }
}
