namespace Quandrel.Application.SaveState;

using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Quandrel.Runtime;

/// <summary>The text form of the save document and of all records in it.</summary>
public static class SaveStateJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        PropertyNameCaseInsensitive = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new WholeNumberJsonConverter() },
    };

    private static readonly JsonWriterOptions WriterOptions = new() { Encoder = Options.Encoder, SkipValidation = true };

    public static void Write(IBufferWriter<byte> text, object record)
    {
        using var writer = new Utf8JsonWriter(text, WriterOptions);
        JsonSerializer.Serialize(writer, record, record.GetType(), Options);
    }

    /// <summary>The document as a tree. Of a key that is given twice, the last value counts.</summary>
    public static JsonObject ReadTree(ReadOnlyMemory<byte> text)
    {
        using var document = JsonDocument.Parse(text);
        return ToNode(document.RootElement.Clone()) as JsonObject ?? throw new JsonException("The save is no JSON object.");
    }

    /// <summary>
    /// Turns a tree into a record. Values that do not fit are taken out of the tree one by one, and logged, until the rest can be read.
    /// </summary>
    public static T? Read<T>(JsonObject tree, out bool isWhole)
    {
        isWhole = true;
        while (true)
        {
            try { return tree.Deserialize<T>(Options); }
            catch (JsonException error) when (error.Path is ['$', .. var path] && JsonPath.Remove(tree, path))
            {
                isWhole = false;
                Log.Error(error, $"A value of {typeof(T).Name} cannot be read and is left out");
            }
        }
    }

    /// <summary>Does once what makes the first write and the first read slow. Fit for a worker, while the loading screen shows.</summary>
    public static void WarmUp()
    {
        var document = new ApplicationSaveState();
        foreach (var member in typeof(ApplicationSaveState).GetFields())
            if (member.FieldType.GetConstructor([]) is not null) member.SetValue(document, Activator.CreateInstance(member.FieldType));
        var text = new ArrayBufferWriter<byte>();
        Write(text, document);
        Read<ApplicationSaveState>(ReadTree(text.WrittenMemory), out _);
    }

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
