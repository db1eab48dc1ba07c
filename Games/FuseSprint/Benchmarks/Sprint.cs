/*
 * Measures the cost of a frame with a full row of shooting runners. It loads the game's scene into
 * a World, sets up the runners by hand from the engine's template, and steps until the number of
 * shots is steady before it takes the time.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.FuseSprint;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Content;
using Quandrel.Runtime;

/// <summary>Twenty runners side by side who fire in every frame; each shot flies for two seconds.</summary>
internal sealed class Sprint : GameBenchmark
{
    private const int Runners = 20;
    private const float Apart = .3f, Speed = 5, FastestRate = 20, ShotSeconds = 2;

    public override void Measure(Table table)
    {
        using var world = new World();
        world.Random = new(1);
        Content.RegisterAll(typeof(FuseSprintContent).Assembly);
        var loading = Scenes.Load("FuseSprint/Scene");
        world.Step(2);
        Scenes.Active = loading.Result;
        var row = Scenes.Find<CharacterEngine>()!;
        var shots = Scenes.Find<Projectiles>()!;
        var runners = new List<RunnerCharacter>();
        for (int i = 0; i < Runners; i++)
        {
            // Centres the row on 0: the first runner stands at (0 - 9.5) * .3 = -2.85, the last at
            // 2.85.
            var runner = row._characterTemplate.Create(new Vector3((i - (Runners - 1) / 2f) * Apart, 0, 0), Quaternion.Identity);
            runner._shooter._projectileLifetime = ShotSeconds;
            runner.Setup(shots, row, row);
            runner.SetFireRate(FastestRate);
            runner.SetFrictionless();
            runner.StartMoveAnimation();
            runner.StartShooting();
            runners.Add(runner);
        }

        // 121 frames, one more than a shot lives, so the first shots have ended and new ones only
        // replace old ones.
        world.Step((int)(ShotSeconds * 60) + 1);
        table.Add($"A frame of {Runners} runners with {shots.Count} shots in the air", Stopped.Median(() =>
        {
            foreach (var runner in runners) runner.MoveForward(Speed);
            world.Step();
        }), 1.5, "ms");
        // A run with logged errors may have skipped work, so its time must not count.
        if (world.Log.Errors > 0) throw new InvalidOperationException(world.Log.Entries[0].Text);
    }
}
