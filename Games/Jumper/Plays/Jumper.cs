/*
 * Plays the game as a visitor would: ten good jumps with the score checked after each, a miss, a
 * restart by button and six more jumps.
 */
namespace Quandrel.Playtest;

/// <summary>Ten backs along a river, a jump that is too short, the same once more, and back to the arcade.</summary>
public sealed class Jumper : Playthrough
{
    private const string Game = "Jumper", Hint = "Hold, then let go!";

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, Hint);
        await player.Picture("jumper-1-river");
        for (int i = 1; i <= 10; i++)
        {
            await PogoRider.Jump(player);
            Player.Expect(i, PogoRider.Jumper.Score, "Backs");
            // RiverView turns by score / 5 % 2, so back 2 shows the first side, and 6 and 9 the
            // other.
            if (i is 2 or 6 or 9)
            {
                await player.Rest(1);
                await player.Picture($"jumper-2-back-{i}");
            }
        }

        await PogoRider.Miss(player);
        await player.Rest(.5);
        await player.Picture("jumper-3-miss");
        await player.See("Begin Again");
        await player.Rest(.6);
        await player.Picture("jumper-4-over");
        await player.Press("Begin Again");
        await player.See(Hint);
        await player.Rest(1);
        await PogoRider.Jump(player);
        // PogoRider looks the jumper up at each call, so this reads the one present after the
        // restart.
        Player.Expect(1, PogoRider.Jumper.Score, "Counts anew");
        for (int i = 0; i < 5; i++) await PogoRider.Jump(player);
        await ArcadeDoor.Leave(player);
    }
}
