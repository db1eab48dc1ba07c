namespace Quandrel.Application.SaveState;

using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Quandrel.Runtime;

/// <summary>The text form of the save document and of all records in it.</summary>
public static class SaveStateJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new WholeNumberJsonConverter(), new SavedEntriesJsonConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    private static readonly JsonWriterOptions WriterOptions = new() { Encoder = Options.Encoder, SkipValidation = true };

    /// <summary>What the read that is under way on this thread has left out.</summary>
    [ThreadStatic] private static List<JsonException>? damages;

    public static void Write(IBufferWriter<byte> text, object record)
    {
        using var writer = new Utf8JsonWriter(text, WriterOptions);
        JsonSerializer.Serialize(writer, record, record.GetType(), Options);
    }

    /// <summary>Turns a text into a record. Values that do not fit are left out and logged.</summary>
    /// <param name="migrate">Changes the text's tree first.</param>
    public static T? Read<T>(ReadOnlyMemory<byte> text, out bool isWhole, Action<JsonObject>? migrate = null)
    {
        damages = [];
        try
        {
            var tree = Prepare<T>(text, migrate);
            if (!TryReadWhatFits<T>(tree, out var record)) throw new JsonException($"There is no {typeof(T).Name} in it.");
            isWhole = damages.Count == 0;
            if (!isWhole) Log.Error(damages[0], $"Values of {typeof(T).Name} that cannot be read are left out ({damages.Count})");
            return record;
        }
        finally { damages = null; }
    }

    /// <summary>
    /// Reads a damaged text: each member in which something does not fit comes as a whole from an older text of the same record.
    /// </summary>
    public static T? Mend<T>(ReadOnlyMemory<byte> text, ReadOnlyMemory<byte> older, Action<JsonObject>? migrate = null)
    {
        JsonObject tree = Prepare<T>(text, migrate), spare = Prepare<T>(older, migrate);
        foreach (var member in Options.GetTypeInfo(typeof(T)).Properties)
            if (!member.IsExtensionData && spare[member.Name] is { } value && !Fits(tree[member.Name], member.PropertyType))
                tree[member.Name] = value.DeepClone();
        return TryReadWhatFits<T>(tree, out var record) ? record : default;
    }

    /// <summary>Does once what makes the first write and the first read slow. Fit for a worker, while the loading screen shows.</summary>
    public static void WarmUp()
    {
        var document = new ApplicationSaveState();
        foreach (var member in typeof(ApplicationSaveState).GetFields())
            if (member.FieldType.GetConstructor([]) is not null) member.SetValue(document, Activator.CreateInstance(member.FieldType));
        var text = new ArrayBufferWriter<byte>();
        Write(text, document);
        Read<ApplicationSaveState>(text.WrittenMemory, out _);
    }

    /// <summary>
    /// Takes values that do not fit out of the tree, one by one, until the rest can be read. Lists and maps do so for their entries. False
    /// where a tree is nothing like the record.
    /// </summary>
    /// <param name="error">What is known already not to fit.</param>
    internal static bool TryReadWhatFits<T>(JsonObject tree, out T? record, JsonException? error = null)
    {
        record = default;
        while (true)
        {
            if (error is not null)
            {
                if (error.Path is not ['$', .. var path] || !JsonPath.Remove(tree, path)) return false;
                NoteDamage(error);
            }

            try
            {
                record = tree.Deserialize<T>(Options);
                return true;
            }
            catch (JsonException next) { error = next; }
        }
    }

    internal static void NoteDamage(JsonException error) => damages?.Add(error);

    private static JsonObject Prepare<T>(ReadOnlyMemory<byte> text, Action<JsonObject>? migrate)
    {
        var tree = ReadTree(text);
        Spell(tree, typeof(T));
        migrate?.Invoke(tree);
        return tree;
    }

    private static bool Fits(JsonNode? value, Type type)
    {
        damages = [];
        try
        {
            value.Deserialize(type, Options);
            return damages.Count == 0;
        }
        catch (JsonException) { return false; }
        finally { damages = null; }
    }

    private static JsonObject ReadTree(ReadOnlyMemory<byte> text)
    {
        using var document = JsonDocument.Parse(text);
        return ToNode(document.RootElement.Clone()) as JsonObject ?? throw new JsonException("The save is no JSON object.");
    }

    /// <summary>
    /// Gives members that are misspelt their own names back: in another case, or with one letter that a damaged bit has made another.
    /// Who has his name keeps it, and the other stays among the unknown ones.
    /// </summary>
    private static void Spell(JsonNode? tree, Type type)
    {
        if (tree is JsonArray entries && (type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault()) is { } entryType)
        {
            foreach (var entry in entries) Spell(entry, entryType);
            return;
        }

        if (tree is not JsonObject members || Options.GetTypeInfo(type) is not { Kind: JsonTypeInfoKind.Object } record) return;
        foreach (var member in record.Properties)
        {
            if (member.IsExtensionData) continue;
            if (!members.ContainsKey(member.Name) && FindMisspelt(members, member.Name, record) is { } key)
            {
                var value = members[key];
                members.Remove(key);
                members[member.Name] = value;
            }

            Spell(members[member.Name], member.PropertyType);
        }
    }

    private static string? FindMisspelt(JsonObject members, string name, JsonTypeInfo record)
    {
        foreach (var (key, _) in members)
            if (IsMisspelt(key, name) && !record.Properties.Any(member => member.Name == key)) return key;
        return null;
    }

    private static bool IsMisspelt(string key, string name)
    {
        if (key.Length != name.Length) return false;
        int wrong = 0;
        for (int i = 0; i < key.Length; i++) wrong += key[i] == name[i] ? 0 : 1;
        return wrong == 1 || key.Equals(name, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Of a key that is given twice, the last value counts.</summary>
    private static JsonNode? ToNode(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var members = new JsonObject();
                foreach (var member in element.EnumerateObject()) members[member.Name] = ToNode(member.Value);
                return members;
            case JsonValueKind.Array:
                return new JsonArray([.. element.EnumerateArray().Select(ToNode)]);
            case JsonValueKind.Null:
                return null;
            default:
                return JsonValue.Create(element);
        }
    }
}
