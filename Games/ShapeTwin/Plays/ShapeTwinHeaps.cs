/*
 * Clears the heaps one after the other with Bather.Clear, allowing three tries for each, and
 * checks at the end that the first heap follows the last.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.ShapeTwin;
using Quandrel.ShapeTwin.Content;

/// <summary>Every heap can be cleared; as the toys fall another way each time, now and then at the second or third try.</summary>
public sealed class ShapeTwinHeaps : Playthrough
{
    private const int MostTries = 3;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList("Shape Twin");
        for (int level = 0; level < Heaps.All.Levels.Length; level++)
        {
            // A for loop has one variable for all rounds, so the waiting lambda gets a copy that
            // stays as it is.
            int wanted = level;
            await player.Until(() => Scenes.Find<ShapeTwinEngine>() is var tub && tub != null && tub.LevelIndex == wanted && !tub.IsOver,
                $"heap {level + 1}");
            await player.Rest(3);
            for (int tries = 1; ; tries++)
                try
                {
                    await Bather.Clear(player);
                    break;
                }
                catch (PlayException) when (tries < MostTries)
                {
                    // Reached after the first and second failure. At the third the filter is
                    // false, and the exception ends the playthrough.
                    await player.Press("Try again");
                    await player.Rest(4);
                }

            await player.Press("Next level");
        }

        await player.Until(static () => Scenes.Find<ShapeTwinEngine>() is var tub && tub != null && tub.LevelIndex == 0, "the first heap again");
    }
}
