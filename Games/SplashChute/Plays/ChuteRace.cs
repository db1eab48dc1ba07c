namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.SplashChute;
using Quandrel.SplashChute.Content;
using R3;

/// <summary>How a race went for the player.</summary>
/// <param name="Place">1 for the winner; 0 when he crashed.</param>
/// <param name="Lead">Seconds between the winner and the next one, if the player has won and anybody else has come in.</param>
public sealed record ChuteResult(int Place, double Seconds, double Lead, double FlyRatio, int Kills);

/// <summary>One race on one track, without the house around it.</summary>
public static class ChuteRace
{
    private const int ToTheTrack = 150, Longest = 150 * WorldClock.FramesPerSecond;

    public static ChuteResult Run(int world, int track, int seed, Func<ChuteRacer> skill)
    {
        using var game = new World { Random = new(seed) };
        Content.RegisterAll(typeof(SplashChuteContent).Assembly);
        using var end = new CancellationTokenSource();
        var loading = Scenes.Load("SplashChute/Slide");
        game.Step(2);
        Scenes.Active = loading.Result;
        ISplashChuteEngine engine = loading.Result.GetOnRoots<SplashChuteEngine>()!;
        engine.InitialSetup(world, track, end.Token).GetAwaiter().GetResult();
        engine.ReadyForRace();
        game.Step(ToTheTrack);

        using var swipe = new ReactiveProperty<float>(0, null!);
        var arrivals = new List<double>();
        using var watch = engine.FinishedRacers.ObserveAdd().Subscribe(_ => arrivals.Add(game.Clock.Time));
        var racer = skill();
        var race = engine.Race(swipe, end.Token);
        for (int i = 0; i < Longest && !(race.IsCompleted && arrivals.Count != 1); i++)
        {
            swipe.Value = racer.Steer();
            game.Step();
        }

        if (!race.IsCompleted) throw new PlayException($"Nobody arrives on track {world + 1}.{track + 1} with seed {seed}");
        var (result, duration, flyRatio) = race.Result;
        end.Cancel();
        if (game.Log.Errors > 0) throw new PlayException(game.Log.Entries.First(static entry => entry.Level == LogLevel.Error).Text);
        int place = result == SplashChuteEngineRaceResult.PlayerFinished ? engine.CurrentPlayerRank.CurrentValue : 0;
        double lead = place == 1 && arrivals.Count > 1 ? arrivals[1] - arrivals[0] : 0;
        return new(place, duration.TotalSeconds, lead, flyRatio, engine.CurrentPlayerKillCount.CurrentValue);
    }
}
