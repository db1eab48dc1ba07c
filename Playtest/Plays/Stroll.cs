/*
 * Adds the course as a game of its own, enters it and measures the character on the way. Cross
 * holds the stick up over floor, steps and slope and checks speed and height; Play then walks on
 * to the chair and the bed and changes clothes there. Positions and heights come from
 * CourseContent, so moving an obstacle there moves the goals here, but not the places where Cross
 * takes its pictures.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Walks the player's character over everything that a home may put in its way, lets it sit, lie and change its clothes. It must
/// keep its pace all the while.
/// </summary>
public sealed class Stroll : Playthrough
{
    private const float Speed = 5;

    protected override string Save =>
        """{ "SessionCount": 1, "HatsSaveState": { "UnlockedHats": ["Viking", "Frog", "Crown"], "CurrentHat": "Viking", "NewHatItems": ["Frog"] } }""";

    /// <summary>
    /// The course has to be in the list of games before the base class starts, so that it can be
    /// picked.
    /// </summary>
    public override Task Start(CancellationToken ct)
    {
        GameManifest.Games.Add(GameManifest.Game<CourseContext>("HomeIsland"));
        return base.Start(ct);
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Course");
        await player.See("Drag to move");
        await player.Rest(1.5);
        await player.Picture("stroll-1-start");
        var character = Scenes.Find<PlayerCharacterVisuals>()!.Transform;

        await Cross(player, character);
        // The goal lies on the floor beneath the seat. The check below uses the full height of
        // .46, so it passes only if the character has really sat down.
        await player.Walk(character, CourseContent.Chair with { Y = 0 }, .9f);
        await player.Rest(1.5);
        await player.Picture("stroll-5-chair");
        Player.Expect(CourseContent.Chair, character.Position, "The place on the chair");

        await player.Walk(character, CourseContent.Bed with { Y = 0 }, .9f);
        await player.Rest(1.5);
        await player.Picture("stroll-6-bed");
        await player.See("Heroes");
        await player.Rest(1);
        await player.Picture("stroll-7-hats");
        await player.Press("Heroes");
        await player.Rest(1);
        await player.Picture("stroll-8-skins");
        await player.Press("Cross");
        await player.Miss("Heroes");
        await player.Rest(.5);
        await player.Drag(Player.At(.5f, .2f), Player.At(.5f, .1f), 1);
        await player.Picture("stroll-9-awake");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
    }

    /// <summary>With the stick held up, from the start to the foot of the slope.</summary>
    private static async Task Cross(Player player, Transform character)
    {
        // The touch begins at rest and moves a frame later, so that the game sees a drag upwards
        // and not just a press higher up. The short rest then lets the character reach its pace,
        // as a start from standstill would count as the slowest frame.
        Vector2 rest = Player.At(.5f, .2f), up = Player.At(.5f, .3f);
        Input.Hands.Press(rest);
        await Wait.NextFrame(player.End);
        Input.Hands.Move(up);
        await player.Rest(.1);
        // The extremes start beyond any real value, so that the first frame measured replaces
        // them.
        float last = character.Position.Z, slowest = float.MaxValue, fastest = 0, highest = 0;
        string[] moments = ["2-floor", "3-hop", "4-slope"];
        float[] places = [2, 4.6f, 16.5f];
        for (int moment = 0; character.Position.Z < CourseContent.SlopeEnd;)
        {
            // Every turn must last one frame, with a picture taking the place of the plain wait,
            // because the speed below is worked out from the way of a single frame.
            if (moment < places.Length && character.Position.Z > places[moment]) await player.Picture($"stroll-{moments[moment++]}");
            else await Wait.NextFrame(player.End);
            // The way of one frame times the frames in a second. Only Z counts, so on the slope
            // this is the speed forwards, not along the surface.
            float now = character.Position.Z, speed = (now - last) * (float)WorldClock.FramesPerSecond;
            (last, slowest, fastest) = (now, MathF.Min(slowest, speed), MathF.Max(fastest, speed));
            highest = MathF.Max(highest, character.Position.Y);
        }

        Input.Hands.Release();
        Player.Note("Speed", $"{slowest:0.00} to {fastest:0.00}");
        // Allows one percent either way: every frame must lie between 4.95 and 5.05, so a single
        // stumble at an edge is enough to fail.
        Player.Expect(true, slowest > Speed * .99f && fastest < Speed * 1.01f, "An even pace");
        // The limit is 1, the top of the second step; the first alone reaches only .5.
        Player.Expect(true, highest > 2 * CourseContent.StepHeight, "Both steps are climbed");
    }
}
