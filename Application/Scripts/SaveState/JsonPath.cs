/*
 * Walks a JSON tree along a path, taking one step off its front at each level and calling itself
 * with the rest; what the last step names is removed from its parent.
 */
namespace Quandrel.Application.SaveState;

using System.Text.Json.Nodes;

/// <summary>Finds the value that a JSON failure names, such as ".ChestUnlocks.ChestUnlockSlots[1]".</summary>
internal static class JsonPath
{
    /// <summary>False when nothing stands there.</summary>
    public static bool Remove(JsonNode tree, ReadOnlySpan<char> path)
    {
        if (tree is JsonObject members)
        {
            foreach (var (name, child) in members)
            {
                // A name is tried in dotted and in bracketed form, as System.Text.Json puts names
                // with special characters in brackets.
                if (!TryStep(path, $".{name}", out var rest) && !TryStep(path, $"['{name}']", out rest)) continue;
                return rest.IsEmpty ? members.Remove(name) : child is not null && Remove(child, rest);
            }
        }
        else if (tree is JsonArray entries)
        {
            for (int i = 0; i < entries.Count; i++)
            {
                if (!TryStep(path, $"[{i}]", out var rest)) continue;
                if (!rest.IsEmpty) return entries[i] is { } entry && Remove(entry, rest);
                entries.RemoveAt(i);
                return true;
            }
        }

        return false;
    }

    private static bool TryStep(ReadOnlySpan<char> path, string step, out ReadOnlySpan<char> rest)
    {
        rest = path.StartsWith(step) ? path[step.Length..] : default;
        // A step must end where the path ends or the next step begins: ".Chest" does not match
        // ".ChestUnlocks", as 'U' is neither '.' nor '['.
        return path.StartsWith(step) && (rest.IsEmpty || rest[0] is '.' or '[');
    }
}
