/*
 * Plays a short visit from consent to the menu, taking pictures on the way. A Gourmet does the
 * walking and cutting, and the script waits on its Meal for a flying part and on its Size for each
 * swell. At the end it checks the saved record.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Somebody eats his way through the town until he has swelled three times, and leaves by the back key.</summary>
public sealed class ShardCarve : Playthrough
{
    private const int Swells = 3;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("ShardCarve");
        await player.See("It's all cake. Chop it!");
        await player.Rest(1);
        await player.Picture("shardcarve-1-town");
        var eater = new Gourmet(player);
        await eater.Cut();
        await player.Picture("shardcarve-2-cut");
        await player.Until(() => eater.Meal.Flying > 0, "a part that flies");
        await player.Rest(.25);
        await player.Picture("shardcarve-3-bite");
        await player.Miss("It's all cake. Chop it!");
        for (int swells = 1; swells <= Swells; swells++)
        {
            // The goals are 1.3, 1.6 and 1.9. Size reads 0 while a swell is still moving, so the
            // loop below cuts on until he is at rest.
            float size = 1 + .3f * swells;
            while (eater.Size < size - .01f) await eater.Cut();     // a rich bite may let him swell twice
            await player.Rest(.3);
            await player.Picture($"shardcarve-{3 + swells}-swell");
            // Size 1.6 gives 2 swells; a size of 1.45 would give 1.5 against 2 and fail.
            float swelled = (eater.Size - 1) / .3f;
            Player.Expect(MathF.Round(swelled), MathF.Round(swelled, 1), "How often he swelled");
        }

        Player.Note("Parts swallowed", eater.Meal.Swallowed);
        await player.Press("Back");
        await player.See("Choose a game");
        Player.Expect("""{"Level":1,"LevelAttempts":1}""", ReadSave()["GameSaveStates"]!["shardcarve"]!.ToJsonString(), "The game's record");
    }
}
