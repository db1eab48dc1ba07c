/*
 * Plays a heap to its end for the playthroughs. Clear asks Choose for a point on the screen, taps
 * it, rests and repeats until the engine says the heap is over. It reads the slots, the counters
 * and the toys afresh each round, and gives up with a PlayException that shows the row.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.ShapeTwin;

/// <summary>Clears heaps as a careful child would: finishes what is begun, then takes what is wanted and lies on top in threes.</summary>
public static class Bather
{
    private const int MostPicks = 260;

    public static ShapeTwinEngine Tub => Scenes.Find<ShapeTwinEngine>()!;

    public static async Task Clear(Player player)
    {
        for (int picks = 0; !Tub.IsOver; picks++)
        {
            // Rounds without a tap count too, so waiting for toys to settle also uses up the
            // limit.
            if (picks > MostPicks) throw new PlayException($"Heap {Tub.LevelIndex + 1} cannot be cleared: {Describe()}");
            if (Scenes.FindObject("Lost") is { IsActive: true }) throw new PlayException($"Heap {Tub.LevelIndex + 1} was lost: {Describe()}");
            if (Choose() is { } place) await player.Tap(place);
            await player.Rest(.12);
        }
    }

    private static string Describe() => string.Join(' ', Tub._itemSlots.Select(static slot => slot.MyItem == null ? "-" : slot.MyItem.ItemID));

    private static Vector2? Choose()
    {
        var row = Tub._itemSlots.Where(static slot => slot.MyItem != null).GroupBy(static slot => slot.MyItem!.ItemID)
            .ToDictionary(static group => group.Key, static group => group.Count());
        int free = Tub._itemSlots.Length - row.Values.Sum();
        var wanted = Tub._ui.Objectives.Where(static counter => counter.Count > 0).Select(static counter => counter.ItemID).ToHashSet();
        Dictionary<string, List<Vector2>> seen = [];
        Vector2? bomb = null;
        foreach (var item in Scenes.FindAll<Item>())
        {
            // A collider that is off belongs to a toy already picked or a bomb gone off.
            if (!item._collider.Enabled || item.Transform.Position.Y > 2.4f) continue;
            var point = Stage.Current.ScreenPoint(item.Transform.Position);
            var place = new Vector2(point.X, point.Y);
            var ray = Stage.Current.ScreenRay(place);
            // Only a toy that is itself the first thing hit on the ray through its centre would be
            // taken by a tap there.
            if (!Physics.Raycast(ray.Origin, ray.Direction, out var hit) || hit.Object != item.Object) continue;
            if (item.Type == Item.ItemType.Bomb) bomb = place;
            else if (seen.TryGetValue(item.ItemID, out var places)) places.Add(place);
            else seen[item.ItemID] = [place];
        }

        // A kind is worth starting only if its set can be finished. With two in the row, one in
        // sight and one free place will do; with none, it takes three of each. Three in the row
        // count as none, since they are about to merge. False sorts before true, so begun kinds
        // come first, then wanted ones.
        var best = seen.Where(kind => row.GetValueOrDefault(kind.Key) % 3 + kind.Value.Count >= 3 && free >= 3 - row.GetValueOrDefault(kind.Key) % 3)
            .OrderBy(kind => row.GetValueOrDefault(kind.Key) % 3 == 0).ThenBy(kind => !wanted.Contains(kind.Key)).FirstOrDefault();
        // With no such kind the default entry has a null list, and a bomb in sight is tapped to
        // stir the heap. Without one the result is null and Clear just waits.
        return best.Value is { } found ? found[0] : bomb;
    }
}
