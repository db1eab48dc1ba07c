/*
 * Plays through the game's buttons as a person would: one battle won, the next lost and begun
 * again, then back to the choice of games. Play sets the order and checks what is on screen, while
 * Fight carries a battle to its end with a way of choosing cards from General. Game, Record and
 * Wrong can be overridden, so the same course serves another game.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.SquadDrop;
using Quandrel.SquadDrop.Content;

/// <summary>The sandpit is won by answering the enemy, lost by falling asleep, tried again, and left in the middle of a battle.</summary>
public class SquadDrop : Playthrough
{
    private const float LongestBattle = 400;

    protected virtual string Game => "Squad Drop";

    /// <summary>
    /// Begins the names of the pictures and is also the key in the save, so it has to match what
    /// the game writes there.
    /// </summary>
    protected virtual string Record => "squaddrop";

    /// <summary>Who loses against those whom the enemy sends in the second battle.</summary>
    protected virtual Troop Wrong => Troop.Fighter;

    /// <summary>
    /// Looked up at each use, as another battle may bring another engine; Fight keeps the one it
    /// began with.
    /// </summary>
    private static SquadDropEngine Engine => Scenes.Find<SquadDropEngine>()!;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame(Game);
        await player.See("Battle 1");
        await player.Rest(1.5);
        await player.Picture($"{Record}-1-start");
        await Fight(player, General.Answer, "2-fighting");
        await player.Rest(.45);
        await player.Picture($"{Record}-3-falling");
        await player.See("Next level");
        Player.Expect(true, Engine.EnemyBase == null || Engine.EnemyBase.Dead, "The enemy's castle has fallen");
        await player.Rest(1);
        await player.Picture($"{Record}-4-won");
        await player.Until(static () => GenericCoinUI.Instance!.CoinCount > 20, "the coins of a castle");
        await player.Press("Next level");

        await player.See("Battle 2");
        await player.Rest(1);
        // The 20 seconds run from this call. Until then the wrong troop goes out in pairs with 6 s
        // between them, afterwards one at a time, 9 s apart.
        await Fight(player, General.Mistaken(Wrong, 20), null);
        await player.See("Try again");
        await player.Rest(1.5);
        await player.Picture($"{Record}-5-lost");
        await player.Press("Try again");
        // An engine alone is not enough: the lost battle ended with GameActive false, so a running
        // one is waited for.
        await player.Until(static () => Scenes.Find<SquadDropEngine>() is { GameActive: true }, "another try");
        await player.See("Battle 2");
        await player.Rest(2);
        await player.Press("Back");
        await player.See("Choose a game");
        // Compared as text, so a further field or another order in the record fails too.
        Player.Expect("""{"Level":2,"LevelAttempts":2}""", ReadSave()["GameSaveStates"]![Record]!.ToJsonString(), "The game's record");
    }

    /// <summary>Presses the cards until one of the castles has fallen.</summary>
    private async Task Fight(Player player, Func<SquadDropEngine, SquadDropUnitCard?> choose, string? picture)
    {
        var engine = Engine;
        double until = Clock.Time + LongestBattle, pictureAt = Clock.Time + 17;
        while (engine.GameActive)
        {
            if (Clock.Time > until) throw new PlayException("The battle has no end.");
            if (choose(engine) is { Active: true } card)
            {
                float had = engine._resourceCount;
                await player.Press(() => card.Get<Button>()!, $"the card for {card.Cost}");
                // Read after the press, with 1 to spare: from 8, a card for 5 may leave at most 4.
                // If the press ended the battle, nothing is asked.
                Player.Expect(true, !engine.GameActive || engine._resourceCount <= had - card.Cost + 1, "The card has been paid");
            }

            await player.Rest(.2);
            if (picture is null || Clock.Time < pictureAt) continue;
            await player.Picture($"{Record}-{picture}");
            // One picture a battle, and none if it ends within 17 s.
            picture = null;
        }
    }
}
