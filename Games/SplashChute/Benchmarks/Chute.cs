/*
 * Starts the game from a fixed save, goes through the menu, and measures a frame once the race is
 * running.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.SplashChute;

/// <summary>Eight racers on the last track, with somebody who steers.</summary>
internal sealed class Chute : GameBenchmark
{
    /// <summary>
    /// The save has the tutorial behind it and names the track, so Start leads straight to the
    /// race.
    /// </summary>
    private const string Save = """
        {"SessionCount":3,"UnlockedGames":["splashchute"],"GameSaveStates":{"splashchute":{"CurrentWorld":2,"CurrentLevel":3,"HasShownTutorial":true}}}
        """;

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse(Save))
        {
            house.Drive(house.Player.PickGame("Splash Chute"));
            house.Drive(house.Player.Press("Start"));
            // Before the player's own racer slides, a frame would not show the cost of the race.
            house.Drive(house.Player.Until(static () => Scenes.FindAll<Slider>().Exists(static racer => racer.IsPlayer && racer.IsSliding),
                "the race"));
            table.Add($"A frame of {Scenes.FindAll<Slider>().Count} racers in the chute without drawing", house.MeasureFrame(), 1, "ms");
        }

        // The switch is static, so it is put back for whatever runs next.
        Worker.RunsAtOnce = false;
    }
}
