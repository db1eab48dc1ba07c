/*
 * Drives the slicing game from entry to exit as a scripted player, with strokes, button presses
 * and one key. Play is a single ordered run: each step needs the screen that the one before it
 * left. Slice turns an angle and a distance into a drag, which Knife reads as a cut, and returns
 * only after SliceManager has listed a fallen part. Find fetches the manager again after each
 * change of course, since its counts belong to one meal.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A melon is cut from all sides until little more than its pin is left, the guest is fed, and there are three more courses.</summary>
public sealed class Slicer : Playthrough
{
    private const string Game = "Slicer", Hint = "Cut slices off for him!";

    /// <summary>Nobody cuts again before he has seen where to.</summary>
    private const float Aim = .9f;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, Hint);
        await player.Picture("slicer-1-melon");
        var food = Find();
        await Slice(player, food, degrees: 230, away: 1.15f);
        await player.Picture("slicer-2-cut");
        await player.Rest(3);
        await player.Picture("slicer-3-afloat");
        foreach (float degrees in (float[])[48, 130, 310, 0]) await Slice(player, food, degrees, .95f);
        // One stroke before and four in the loop. Slice only waits for the count to rise, so a
        // stroke that dropped two parts shows up here.
        Player.Expect(5, food.EatablePieces.Count, "Slices in the pool");
        await player.Rest(.8);
        await player.Picture("slicer-4-rest");
        await player.Press("Feed him!");
        await player.Until(() => food.Eaten > 0, "the first bite");
        await player.Picture("slicer-5-bite");
        await player.See("Delicious!");
        Player.Expect(5, food.Eaten, "Slices eaten");
        await player.Rest(.8);
        await player.Picture("slicer-6-end");
        await player.Press("Next level");
        await player.See(Hint);
        await player.Rest(1);
        await player.Picture("slicer-7-pizza");
        // Eaten is never set back, so the manager of the finished meal would satisfy the wait for
        // a first bite at once.
        food = Find();
        await Slice(player, food, 200, 1);
        await player.Rest(.3);
        await player.Picture("slicer-8-blown");
        await Slice(player, food, 80, 1);
        await player.Rest(1.5);
        await player.Picture("slicer-9-afloat");
        // Starts the meal without the button: SliceManager calls Eat when D is released, provided
        // that developer keys are on.
        await player.Hold(Key.D, .1f);
        await player.Until(() => food.Eaten > 0, "the first bite");
        await player.Picture("slicer-10-bite");
        await player.See("Delicious!");
        await player.Press("Once more");
        await player.See(Hint);
        await player.Rest(.5);
        await Slice(player, Find(), 90, 1);
        await player.Press("Feed him!");
        await player.See("Delicious!");
        foreach (string course in (string[])["cake", "cheese"])
        {
            await player.Press("Next level");
            await player.See(Hint);
            await player.Rest(1);
            await player.Picture($"slicer-11-{course}");
            foreach (float degrees in (float[])[200, 80, 320]) await Slice(player, Find(), degrees, 1);
            await player.Rest(.3);
            await player.Picture($"slicer-12-{course}-cut");
            await player.Press("Feed him!");
            await player.See("Delicious!");
        }

        await player.Rest(1);
        await player.Press("Leave");
        await ArcadeDoor.ReachTree(player);
        await player.Press("Back");
        await player.See("Choose a game");
    }

    private static SliceManager Find() => Scenes.Find<SliceManager>() ?? throw new PlayException("Nothing is on the table");

    /// <summary>A stroke beside the pin, beyond the food on both ends.</summary>
    /// <param name="degrees">Where the part that falls lies, from the right towards above.</param>
    private static async Task Slice(Player player, SliceManager food, float degrees, float away)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        // The stroke runs at right angles to the offset. Upright, 90 degrees with away 1 gives off
        // (0, 1, 0) and along (-1, 0, 0): a line one unit above the marker, from x + 3 to x - 3.
        Vector3 off = food.FromTop ? new(cos, 0, sin) : new(cos, sin, 0), along = food.FromTop ? new(-sin, 0, cos) : new(-sin, cos, 0);
        // The marker's own depth is replaced by that of the food, or perspective would shift the
        // stroke on screen.
        var middle = (food.FromTop ? food.RaycastPoint.Position with { Y = food.MainPiece.Transform.Position.Y }
            : food.RaycastPoint.Position with { Z = 0 }) + off * away;
        // Read before the drag, because CheckSlices adds the part a frame or more after the cut.
        int before = food.EatablePieces.Count;
        await player.Drag(Pixel(middle - along * 3), Pixel(middle + along * 3), .2f);
        await player.Until(() => food.EatablePieces.Count > before, "a slice that falls");
        await player.Rest(Aim);

        static Vector2 Pixel(Vector3 place)
        {
            var seen = Stage.Current.ScreenPoint(place);
            return new(seen.X, seen.Y);
        }
    }
}
