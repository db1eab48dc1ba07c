namespace Quandrel.Application.SaveState.Migration;

using System.Text.Json.Nodes;

/// <summary>Brings a save of an older build one step closer to the present form, and leaves a present one alone.</summary>
public abstract class BaseMigration
{
    public abstract void Migrate(JsonObject root);

    /// <summary>Whether there is anything inside an object or a list.</summary>
    protected static bool HasContent(JsonNode? node) => node is JsonObject { Count: > 0 } or JsonArray { Count: > 0 };

    /// <summary>Moves a value that has content. One that stands there already stays, and so does the old one beside it.</summary>
    protected static void Move(JsonObject from, string oldKey, JsonObject to, string newKey)
    {
        if (!HasContent(from[oldKey]) || to.ContainsKey(newKey)) return;
        var value = from[oldKey];
        from.Remove(oldKey);
        to[newKey] = value;
    }
}
