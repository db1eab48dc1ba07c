/*
 * Counts the tries of each way out, separately for each set of canvases in sight, and Try takes
 * the one with the fewest.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Looks for the way out as people do: Escape first, and where that has led nowhere, whatever has been tried least.</summary>
internal sealed class ExitSearch
{
    private const float Grid = 60, Answer = 1.2f;

    private readonly Dictionary<(string View, Vector2? Place), int> tried = [];

    public async Task Try(Player player, List<Control> keys)
    {
        string view = string.Join('|', keys.Select(static key => key.Object.GetInParents<Canvas>()?.Object.Name).Distinct().Order());
        // Null stands for Escape. It comes first and MinBy keeps the first of equals, so Escape
        // wins a tie; once tried, it yields to any key still at 0.
        var choice = keys.Select(static key => (Vector2?)Sight.PlaceOf(key)).Prepend(null).MinBy(place => tried.GetValueOrDefault(Name(view, place)));
        tried[Name(view, choice)] = tried.GetValueOrDefault(Name(view, choice)) + 1;
        Guest.Tell(choice is null ? "wants out: Escape" : $"wants out: {keys.Find(key => Sight.PlaceOf(key) == choice)!.Object.Path}");
        await (choice is { } place ? player.Tap(place) : player.Hold(Key.Escape, 0));
        await player.Pause(Answer);
    }

    /// <summary>
    /// Rounding lets a key that shifts a little keep its count: 100 and 130 both give 2.
    /// </summary>
    private static (string, Vector2?) Name(string view, Vector2? place) =>
        (view, place is { } at ? new(MathF.Round(at.X / Grid), MathF.Round(at.Y / Grid)) : null);
}
