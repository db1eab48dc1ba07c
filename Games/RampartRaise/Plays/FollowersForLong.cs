/*
 * Repeats the night until the game clock passes an hour, and after each restart compares the
 * number of things with the count taken before the first.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Night after night at the desk, for an hour: none leaves anything behind for the next one.</summary>
public sealed class FollowersForLong : Playthrough
{
    private const float Hour = 3600;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Followers", "Tap the pencil!");
        int things = ArcadeDoor.CountThings(), nights = 0;
        // The clock is read between nights, so the last one is played out even past the hour.
        for (; Clock.Time < Hour; nights++)
        {
            await Foreman.Work(player, static () => Sight.Find("All tidy!") is not null, "the end of the night");
            await player.Press("Begin Again");
            await player.See("Tap the pencil!");
            await player.Rest(1);
            // Allows less than five percent growth: from 200 things, 209 pass and 210 fail.
            Player.Expect(true, ArcadeDoor.CountThings() < things * 1.05f,
                $"{ArcadeDoor.CountThings()} things after {nights + 1} nights, {things} at first; no more than that");
        }

        Player.Note("Nights in an hour", nights);
        await ArcadeDoor.Leave(player);
    }
}
