namespace Quandrel.Runtime;

using System.Text.Json;
using System.Text.Json.Nodes;

/// <summary>
/// Small choices of the player, kept by key in a file of their own, so that they outlive the save. A file that cannot be read
/// counts as none, and is put aside before another takes its place.
/// </summary>
public sealed class Preferences
{
    public const string FileName = "preferences.json";

    private static readonly JsonSerializerOptions Format = new() { WriteIndented = true };

    private readonly string path;
    private readonly JsonObject values;
    private bool mustPutAside;

    public Preferences(string path)
    {
        this.path = path;
        values = Read();
    }

    /// <summary>The second value where the key is missing or holds something else.</summary>
    public int GetInt(string key, int otherwise = 0) => Get(key, otherwise);

    public string GetText(string key, string otherwise = "") => Get(key, otherwise);

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, int value) => values[key] = value;

    public void Set(string key, string value) => values[key] = value;

    public void Remove(string key) => values.Remove(key);

    /// <summary>Returns when the disk has it. If that fails, the choices hold until the game ends.</summary>
    public void Save()
    {
        try
        {
            if (mustPutAside) WholeFile.PutAside(path);
            mustPutAside = false;
            WholeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values, Format));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error, "The preferences cannot be written"); }
    }

    private JsonObject Read()
    {
        try
        {
            if (WholeFile.Read(path) is not { } text) return [];
            var content = JsonNode.Parse(text) as JsonObject ?? throw new JsonException("There is no list of values in it.");
            _ = content.Count;       // a key given twice is found only now
            return content;
        }
        catch (Exception error) when (
            error is IOException or UnauthorizedAccessException or InvalidDataException or JsonException or ArgumentException)
        {
            mustPutAside = true;
            Log.Error(error, $"The preferences in \"{path}\" cannot be read, and start anew");
            return [];
        }
    }

    private T Get<T>(string key, T otherwise) => values[key] is JsonValue value && value.TryGetValue(out T? found) ? found : otherwise;
}
