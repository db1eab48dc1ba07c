namespace Quandrel.Benchmarks;

using Quandrel.Runtime;

/// <summary>A large reward: every coin pops up, flies to the purse and is counted, all in one sequence.</summary>
internal static class Coins
{
    private const int Number = 500;

    public static void Measure(Table table)
    {
        using var world = new World();
        var flight = Tweens.Sequence();
        int counted = 0;
        for (int i = 0; i < Number; i++)
        {
            var coin = new SceneObject("Coin");
            Scenes.Active.Add(coin);
            double start = i * 0.01;
            flight.Insert(start, coin.Transform.TweenScale(2, 0.3f))
                .Insert(start + 0.3, coin.Transform.TweenMoveY(5, 0.5f))
                .CallAt(start + 0.8, () => counted++);
        }

        flight.Loops(1000);
        table.Add("500 coins in one sequence, a frame", Stopped.Median(world.Step), 0.5, "ms");
    }
}
