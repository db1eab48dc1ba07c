/*
 * Wins the battles in turn with General.Answer, repeating those that are lost, and then compares
 * the managed memory with what was in use when battle 2 began. Cards are pressed directly on the
 * engine's objects, while the results go through the buttons on screen.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.SquadDrop;

/// <summary>All battles of the sandpit one after the other, until the first one comes again; nothing of them is left behind.</summary>
public class SquadDropForLong : Playthrough
{
    private const int Battles = 6, MostTries = 14;
    private const long MostLeft = 24 << 20;

    protected virtual string Game => "Squad Drop";

    protected virtual string Record => "squaddrop";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame(Game);
        long before = 0;
        // The header counts rounds, won or lost, and battle moves on only after a win. Rounds 0 to
        // 14 may be played, so six wins leave room for nine defeats in all.
        for (int battle = 1, tries = 0; battle <= Battles; tries++)
        {
            if (tries > MostTries) throw new PlayException($"Battle {battle} cannot be won.");
            await player.See($"Battle {battle}");
            await player.Rest(1);
            // Battle 1 is left out of the measure, with whatever it loads for the first time. The
            // test for 0 keeps the first value if battle 2 is repeated.
            if (battle == 2 && before == 0) before = GC.GetTotalMemory(forceFullCollection: true);
            var engine = Scenes.Find<SquadDropEngine>()!;
            double begun = Clock.Time, pictureAt = begun + 31;
            while (engine.GameActive)
            {
                if (General.Answer(engine) is { Active: true } card) card.CardPressed();
                await player.Rest(.2);
                if (pictureAt > Clock.Time) continue;
                await player.Picture($"{Record}-long-{battle}");
                pictureAt = double.MaxValue;
            }

            // Either button ends the wait; which of them is there then tells the outcome.
            await player.Until(static () => Sight.FindButton("Next level") is not null || Sight.FindButton("Try again") is not null, "a result");
            bool isWon = Sight.FindButton("Next level") is not null;
            Player.Note($"Battle {battle}", $"{(isWon ? "won" : "lost")} after {Clock.Time - begun:0} s");
            await player.Press(isWon ? "Next level" : "Try again");
            if (isWon) battle++;
        }

        await player.See($"Battle {Battles + 1}");
        await player.Rest(1);
        // Full collections at both ends leave out garbage; less memory than before gives a
        // negative number, which passes.
        long left = GC.GetTotalMemory(forceFullCollection: true) - before;
        Player.Expect(true, left < MostLeft, $"Four battles leave {left >> 20} MB behind, {MostLeft >> 20} allowed");
    }
}
