/*
 * Plays the first three boards through taps and button presses, then checks what was saved. The
 * first board is begun by hand, with the engine's state read between taps; Carpenter does the
 * other moves. The steps build on each other: the record at the end relies on the third board
 * being begun twice and not won.
 */
namespace Quandrel.Playtest;

using Quandrel.BoltTwist;
using Quandrel.Runtime;

/// <summary>Two doors are opened, the third one is begun anew and left half-way; it is still shut at the next visit.</summary>
public sealed class BoltTwist : Playthrough
{
    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("BoltTwist");
        await player.See("Level 1");
        await player.Rest(1.5);
        await player.Picture("bolttwist-1-start");
        var engine = Scenes.Find<BoltTwistEngine>()!;
        await player.Tap(Carpenter.PlaceOf(engine.Screws[0]));
        await player.Rest(.5);
        Player.Expect(true, engine.SelectedScrew == engine.Screws[0], "The tapped screw is lifted");
        await player.Picture("bolttwist-2-lifted");
        await player.Tap(Carpenter.PlaceOf(engine.Holes[0]));
        await player.Rest(.3);
        await player.Picture("bolttwist-3-swinging");
        // Moving a screw recounts its planks at once, so this falls from 2 to 1 while the plank
        // still swings.
        Player.Expect(1, Scenes.Find<Plank>()!.HeldBy, "One screw holds the plank");
        await Carpenter.Open(player);
        await player.Rest(1.2);
        await player.Picture("bolttwist-4-free");
        await player.See("Free at last!");
        await player.Rest(1.5);
        await player.Picture("bolttwist-5-won");
        await player.Press("Next level");

        await player.See("Level 2");
        await player.Rest(1);
        await Carpenter.Open(player);
        await player.Press("Next level");
        await player.See("Level 3");
        await player.Rest(1);
        await Carpenter.Move(player);
        await player.Picture("bolttwist-6-third");
        await player.Press("Again");
        await player.Rest(2);
        // The move before the restart may leave a plank on one screw; TrueForAll would also pass
        // with no planks.
        Player.Expect(true, Scenes.FindAll<Plank>().TrueForAll(static plank => plank.HeldBy == 2), "A board that was begun anew is whole");
        await Carpenter.Move(player);
        await player.Press("Back");
        await player.See("Choose a game");
        // Compared as text, so an added property or another order fails too.
        Player.Expect("""{"Level":3,"LevelAttempts":2}""", ReadSave()["GameSaveStates"]!["bolttwist"]!.ToJsonString(), "The game's record");
        await player.PickGame("BoltTwist");
        await player.See("Level 3");
    }
}
