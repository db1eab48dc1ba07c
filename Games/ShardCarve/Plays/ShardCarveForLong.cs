/*
 * Plays for an hour of game time in stages, cutting without pause, and counts the things in the
 * scene after each stage. The early stages set the measure that later ones are held to. Then it
 * leaves and enters the game again.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>An hour at the table: he is as large as he gets, the town is baked again and again, and holds no more than in the first
/// minutes.</summary>
public sealed class ShardCarveForLong : Playthrough
{
    private const int Minutes = 60, First = 6, Stage = 3;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("ShardCarve");
        await player.See("It's all cake. Chop it!");
        var eater = new Gourmet(player);
        int most = 0;
        for (int minutes = Stage; minutes <= Minutes; minutes += Stage)
        {
            float until = Clock.Time + Stage * 60;
            while (Clock.Time < until) await eater.Cut();
            int things = ArcadeDoor.CountThings();
            // The stages ending at 3 and 6 minutes set the peak; from 9 on the count must stay
            // below 1.3 times that, so 200 things allow up to 259.
            if (minutes <= First) most = Math.Max(most, things);
            else Player.Expect(true, things < most * 1.3f, $"{things} things after {minutes} minutes, {most} in the beginning, so it is steady");
            if (minutes % 12 != 0) continue;
            // Passing true collects garbage before measuring, and the shift by 20 turns bytes into
            // megabytes.
            Player.Note($"After {minutes} minutes",
                $"{eater.Meal.Swallowed} parts, size {eater.Meal.Player.LocalScale.Y:0.0}, {things} things, {GC.GetTotalMemory(true) >> 20} MB");
            await player.Picture($"shardcarve-long-{minutes}");
        }

        await player.Press("Back");
        await player.See("Choose a game");
        await player.PickGame("ShardCarve");
        await player.See("It's all cake. Chop it!");
        await player.Picture("shardcarve-long-again");
    }
}
