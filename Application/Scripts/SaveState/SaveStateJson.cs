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
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ExpectCounts } },
    };

    private static readonly string[] Counted = ["Level", "Currency", "Coins", "Amount", "Count"];

    private static readonly JsonWriterOptions WriterOptions = new() { Encoder = Options.Encoder, SkipValidation = true };

    /// <summary>What the read that is under way on this thread has left out.</summary>
    [ThreadStatic] private static List<JsonException>? damages;

    public static void Write(IBufferWriter<byte> text, object record)
    {
        using var writer = new Utf8JsonWriter(text, WriterOptions);
        JsonSerializer.Serialize(writer, record, record.GetType(), Options);
    }

    /// <summary>Turns a text into a record. Values that do not fit are logged, and come from an older text if there is one.</summary>
    /// <param name="migrate">Changes the text's tree first.</param>
    /// <param name="older">An earlier text of the same record.</param>
    /// <param name="isSameForm">The same version of the game wrote both texts: what only the older one names has been lost.</param>
    public static T? Read<T>(
        ReadOnlyMemory<byte> text, out bool isWhole, Action<JsonObject>? migrate = null, ReadOnlyMemory<byte> older = default, bool isSameForm = true)
    {
        damages = [];
        try
        {
            var tree = Prepare<T>(text);
            var spare = older.IsEmpty ? [] : Prepare<T>(older);
            if (isSameForm) SaveMending.Mend(tree, spare, typeof(T), mayLackNames: false);
            migrate?.Invoke(tree);
            if (!isSameForm)
            {
                migrate?.Invoke(spare);
                SaveMending.Mend(tree, spare, typeof(T), mayLackNames: true);
            }

            if (!TryReadWhatFits<T>(tree, out var record)) throw new JsonException($"There is no {typeof(T).Name} in it.");
            isWhole = damages.Count == 0;
            string what = older.IsEmpty ? "are left out" : "come from the last good save, if it has them";
            if (!isWhole) Log.Error(damages[0], $"Values of {typeof(T).Name} that cannot be read {what} ({damages.Count})");
            return record;
        }
        finally { damages = null; }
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

    /// <summary>Nobody has fewer than no levels, coins or things.</summary>
    private static void ExpectCounts(JsonTypeInfo record)
    {
        if (record.Type.IsValueType) return;
        foreach (var member in record.Properties)
            if (member.PropertyType == typeof(int) && Array.Exists(Counted, member.Name.Contains)) member.CustomConverter = new CountJsonConverter();
    }

    internal static void NoteDamage(JsonException error) => damages?.Add(error);

    /// <summary>Whether a member of a record can be read as a whole. What cannot is not noted: whoever asks knows better.</summary>
    internal static bool Fits(JsonNode? value, string member, Type record)
    {
        var noted = damages;
        damages = [];
        try
        {
            new JsonObject { [member] = value?.DeepClone() }.Deserialize(record, Options);
            return damages.Count == 0;
        }
        catch (JsonException) { return false; }
        finally { damages = noted; }
    }

    private static JsonObject Prepare<T>(ReadOnlyMemory<byte> text)
    {
        var tree = ReadTree(text);
        Spell(tree, typeof(T));
        return tree;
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

    internal static bool IsMisspelt(string key, string name)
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
