namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

/// <summary>
/// Brings what is damaged or gone in a record's tree from an older one: member by member, so that a damaged value costs that value only.
/// The entries of a list have no names, so a list comes as a whole.
/// </summary>
internal static class SaveMending
{
    /// <param name="mayLackNames">Another version wrote the tree: what it does not name was not known to it.</param>
    public static void Mend(JsonObject tree, JsonObject older, Type type, bool mayLackNames)
    {
        foreach (var (name, memberType) in NamesOf(type, older))
        {
            if (older[name] is not { } spare) continue;
            if (!tree.ContainsKey(name))
            {
                if (!mayLackNames) Restore(tree, older, name);
            }
            else if (tree[name] is JsonObject members && spare is JsonObject spares && HasNames(memberType))
                Mend(members, spares, memberType, mayLackNames);
            else if (!SaveStateJson.Fits(tree[name], name, type) || !mayLackNames && HasLostContent(tree[name], spare, memberType))
            {
                SaveStateJson.NoteDamage(new($"\"{name}\" is damaged."));
                tree[name] = spare.DeepClone();
            }
        }
    }

    /// <summary>A value whose name is damaged by one letter is still there, and newer.</summary>
    private static void Restore(JsonObject tree, JsonObject older, string name)
    {
        SaveStateJson.NoteDamage(new($"\"{name}\" is gone."));
        string? misspelt = tree.Select(static member => member.Key)
            .FirstOrDefault(key => !older.ContainsKey(key) && SaveStateJson.IsMisspelt(key, name));
        var value = misspelt is null ? older[name]!.DeepClone() : tree[misspelt];
        if (misspelt is not null) tree.Remove(misspelt);
        tree[name] = value;
    }

    /// <summary>What both must name. Of maps only that of the games never loses a key.</summary>
    private static IEnumerable<(string Name, Type Type)> NamesOf(Type type, JsonObject older) =>
        type == typeof(Dictionary<string, GameSaveStateProxy>) ? older.Select(static game => (game.Key, typeof(GameSaveStateProxy)))
        : SaveStateJson.Options.GetTypeInfo(type).Properties.Where(static member => !member.IsExtensionData)
            .Select(static member => (member.Name, member.PropertyType));

    private static bool HasNames(Type type) =>
        type == typeof(Dictionary<string, GameSaveStateProxy>) || SaveStateJson.Options.GetTypeInfo(type).Kind == JsonTypeInfoKind.Object;

    /// <summary>No list and no record that was there ever becomes none again, and no entry of a list lacks a member that others have.</summary>
    private static bool HasLostContent(JsonNode? tree, JsonNode older, Type type)
    {
        if (tree is null) return older is JsonArray or JsonObject;
        if (tree is not JsonArray entries || older is not JsonArray { Count: > 0 } spares || spares[0] is not JsonObject first) return false;
        var entryType = type.GetElementType() ?? type.GenericTypeArguments[0];
        if (!HasNames(entryType)) return false;
        string[] names = [.. NamesOf(entryType, first).Select(static member => member.Name).Where(first.ContainsKey)];
        return entries.Any(entry => entry is JsonObject members && !Array.TrueForAll(names, members.ContainsKey));
    }
}
