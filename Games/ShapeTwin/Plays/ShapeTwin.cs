/*
 * Plays the game once through its screens, with a picture at each stage. Lose fills the row on the
 * first heap, then Bather.Clear wins that heap and the next. The rests let toys fall and screens
 * appear before the next step looks at them.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.ShapeTwin;

/// <summary>Fills the row with seven of a mixture and loses, tries again and finds all that is wanted, twice, and leaves.</summary>
public sealed class ShapeTwin : Playthrough
{
    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList("Shape Twin");
        await player.Until(static () => Scenes.Find<ShapeTwinEngine>() != null, "the tub");
        await player.Rest(3);
        await player.Picture("shapetwin-1-heap");
        await Lose(player);
        await player.See("No room!");
        await player.Rest(.6);
        await player.Picture("shapetwin-2-lost");
        await player.Press("Try again");
        await player.Rest(2.5);
        await Bather.Clear(player);
        await player.Rest(1.2);
        await player.Picture("shapetwin-3-won");
        await player.Press("Next level");
        // Levels count from zero, so 1 is the second heap. The engine may be missing for a while
        // as the game begins again, hence the test for null.
        await player.Until(static () => Bather.Tub is var tub && tub != null && tub.LevelIndex == 1, "the next heap");
        await player.Rest(2.5);
        await player.Picture("shapetwin-4-second");
        await Bather.Clear(player);
        await player.Press("Leave");
        await ArcadeDoor.ReachTree(player);
    }

    /// <summary>Never three of a kind: two of each are taken until nothing fits.</summary>
    private static async Task Lose(Player player)
    {
        // Sixty bounds the loop if taps miss. Seven places need four kinds, such as A A B B C C D.
        for (int i = 0; i < 60 && Scenes.FindObject("Lost") is not { IsActive: true }; i++)
        {
            var row = Bather.Tub._itemSlots.Where(static slot => slot.MyItem != null).Select(static slot => slot.MyItem!.ItemID).ToList();
            // The highest toy is the least likely to be covered. MaxBy gives null when nothing
            // fits.
            var next = Scenes.FindAll<Item>()
                .FindAll(item => item._collider.Enabled && item.Type == Item.ItemType.Collectable && row.Count(kind => kind == item.ItemID) < 2)
                .MaxBy(static item => item.Transform.Position.Y);
            if (next == null) break;
            var seen = Stage.Current.ScreenPoint(next.Transform.Position);
            await player.Tap(new(seen.X, seen.Y));
            // Longer than the .3 seconds of flight, so the toy has landed and the row has been
            // checked before the next choice.
            await player.Rest(.45);
        }
    }
}
