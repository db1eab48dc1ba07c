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

    private const int MOST_NAMES_LOST = 3;

    /// <summary>What the copy held at the start, whatever replaces it later.</summary>
    private GoodSave? _good;

    /// <summary>What had to be done for this save.</summary>
    public SaveRecovery Recovery
    {
        get;
        private set => SaveRepairs.Untold = field = value;
    }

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
                if (!isWhole && heldGood is not null) break;        // what is damaged may be whole in there
                if (isWhole) KeepAsGood(document, json);
                else KeepDamaged();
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
        foreach (var record in good.GameSaveStates?.Values.AsEnumerable() ?? []) record.Damaged = KeepDamaged;
        return good;
    }

    private ApplicationSaveState Read(string json, out bool isWhole)
    {
        var text = Encoding.UTF8.GetBytes(json);
        var good = _good is { Document: not null } other && other.Json != json ? other : null;
        string? version = good is null ? null : VersionOf(text, good);
        var document = SaveStateJson.Read<ApplicationSaveState>(
            text, out isWhole, Migrate, good?.Text ?? default, version is null || version == good?.Document!.LastSavedVersion) ?? new();
        foreach (var (game, record) in document.GameSaveStates ?? [])
            (record.Damaged, record.Spare) = (KeepDamaged, good?.Document!.GameSaveStates?.GetValueOrDefault(game));
        return document;
    }

    /// <summary>
    /// The game names its version, and all else that it knows, in every save. What names hardly anything of it was not written by the game, and
    /// must not replace the last good save.
    /// </summary>
    private static string? VersionOf(byte[] text, GoodSave good)
    {
        using JsonDocument mine = JsonDocument.Parse(text), other = JsonDocument.Parse(good.Text);
        var root = mine.RootElement;
        if (root.ValueKind == JsonValueKind.Object && root.TryGetProperty(nameof(ApplicationSaveState.LastSavedVersion), out var version)
            && version.ValueKind == JsonValueKind.String) return version.GetString();
        if (good.Document!.LastSavedVersion is not null && (root.ValueKind != JsonValueKind.Object
            || other.RootElement.EnumerateObject().Count(member => !root.TryGetProperty(member.Name, out _)) > MOST_NAMES_LOST))
            throw new JsonException("The text is JSON, but the game has not written it.");
        return null;
    }

    /// <summary>The player is told, and the damaged file is kept before another takes its place.</summary>
    private void KeepDamaged()
    {
        fileAccess.KeepFile();
        if (Recovery == SaveRecovery.None) Recovery = SaveRecovery.Mended;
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
