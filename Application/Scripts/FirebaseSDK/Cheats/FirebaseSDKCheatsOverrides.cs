/*
 * Keeps this computer's values as one JSON text in the preferences, divided by type into three
 * dictionaries. Nothing is cached: every query reads the whole record afresh, and a change reads
 * it, alters it and writes it back. The console's page edits the values, and
 * OverriddenRemoteConfigController asks for them before it turns to the remote side.
 */
namespace Quandrel.Application.FirebaseSDK.Cheats;

using System.Text.Json;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Values that this computer holds against the remote ones, or beside them.</summary>
public sealed class FirebaseSDKCheatsOverrides(Preferences preferences)
{
    private const string PREFS_KEY_PREFIX = "Quandrel.Application.FirebaseSDK.Cheats.Overrides";

    public IEnumerable<string> GetAllKeys()
    {
        var entries = Read();
        // Union drops duplicates, so a key stored under two types is listed once.
        return entries.StringEntries.Keys.Union(entries.DoubleEntries.Keys).Union(entries.BoolEntries.Keys);
    }

    public Option<string> GetStringValue(string key) => Find(Read().StringEntries, key);

    public Option<double> GetDoubleValue(string key) => Find(Read().DoubleEntries, key);

    public Option<bool> GetBoolValue(string key) => Find(Read().BoolEntries, key);

    public ConfigValue GetValue(string key) => new(GetStringValue(key), GetDoubleValue(key), GetBoolValue(key));

    /// <summary>Sets what is present and leaves the rest.</summary>
    public void SetValue(string key, ConfigValue value)
    {
        var entries = Read();
        foreach (string text in value.Text) entries.StringEntries[key] = text;
        foreach (double number in value.Number) entries.DoubleEntries[key] = number;
        foreach (bool flag in value.Flag) entries.BoolEntries[key] = flag;
        Write(entries);
    }

    public void RemoveValue(string key)
    {
        // The caller does not say under which type the key is stored, so it is removed from all
        // three; Remove ignores an absent key.
        var entries = Read();
        entries.StringEntries.Remove(key);
        entries.DoubleEntries.Remove(key);
        entries.BoolEntries.Remove(key);
        Write(entries);
    }

    private static Option<T> Find<T>(Dictionary<string, T> entries, string key) => entries.TryGetValue(key, out var value) ? new(value) : default;

    private Overrides Read()
    {
        // Missing or empty text, a JSON null and malformed JSON all give an empty record, which
        // the next Write puts in place of the stored text.
        try
        {
            return preferences.GetText(PREFS_KEY_PREFIX) is { Length: > 0 } json && JsonSerializer.Deserialize<Overrides>(json) is { } entries
                ? entries : new();
        }
        catch (JsonException) { return new(); }
    }

    private void Write(Overrides entries)
    {
        preferences.Set(PREFS_KEY_PREFIX, JsonSerializer.Serialize(entries));
        preferences.Save();
    }

    private sealed class Overrides
    {
        /// <summary>
        /// The init accessors turn a null in the JSON into an empty dictionary, and a property
        /// absent from it keeps its initial one, so readers need no null check.
        /// </summary>
        public Dictionary<string, string> StringEntries { get; init => field = value ?? []; } = [];
        public Dictionary<string, double> DoubleEntries { get; init => field = value ?? []; } = [];
        public Dictionary<string, bool> BoolEntries { get; init => field = value ?? []; } = [];
    }
}
