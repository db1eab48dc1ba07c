/*
 * Times a frame of a crowded squad drop battle: it drives a played house into the first battle,
 * stops further spawning, adds fighters to both sides, lets them fight and then measures.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.SquadDrop;

/// <summary>Two hundred who hit each other, with their bars, their dust and their dead.</summary>
internal sealed class Melee : GameBenchmark
{
    private const int Fighters = 200;
    private const float Undying = 1e6f;

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse("""{ "SessionCount": 3 }"""))
        {
            house.Drive(house.Player.PickGame("Squad Drop"));
            house.Drive(house.Player.See("Battle 1"));
            house.Drive(house.Player.Rest(1));
            var engine = Scenes.Find<SquadDropEngine>()!;
            // Endless intervals and a million health keep the crowd and both bases as they are
            // while frames are timed.
            engine._enemySpawnInterval = engine._resourceGenerationInterval = float.MaxValue;
            engine.PlayerBase!._health = engine.EnemyBase!._health = Undying;
            for (int i = 0; i < Fighters; i++)
            {
                // Four turns give both unit indices to both sides, so 200 make 50 of each pairing.
                engine.CreateUnitFromIndex(i / 2 % 2, playerTeam: i % 2 == 0);
                engine.Units[^1]._health = Undying;
            }

            house.Drive(house.Player.Rest(10));
            table.Add($"A frame of {Fighters} who fight without drawing", house.MeasureFrame(), 2, "ms");
        }

        Worker.RunsAtOnce = false;
    }
}
