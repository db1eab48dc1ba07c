/*
 * Sends coins from its own position to a collector. Play starts a routine that wraps each coin in
 * a FlyingMoney and moves them all once a frame until the duration is over. Then the callbacks
 * run, the coins go back to their pool, and a second later the object destroys itself, so
 * callbacks must be set before the flight ends.
 */
namespace Quandrel.FuseSprint.Effects;

using Quandrel.Runtime;

/// <summary>A shower of coins that fly to somebody. Made for one shower: it goes when they have arrived.</summary>
public sealed class FlyingParticles : Component
{
    private const int StartSize = 50;
    private const float LastLook = 1;

    public required Template _moneyTemplate;
    public float _collectRange = 4, _collectSpins = 2, _collectDuration = 1;

    private TemplatePool? _pool;
    private bool _grabbingMoney;
    private Action? _onCompleteCallback;

    /// <summary>Whether coins are still in the air.</summary>
    public bool Active => _grabbingMoney;

    /// <summary>
    /// Callbacks add up; a second one does not replace the first.
    /// </summary>
    public void SetOnCompleteCallback(Action callback) => _onCompleteCallback += callback;

    public void Play(Transform collector, int itemCount)
    {
        _pool = TemplatePoolProvider.GetPoolFromFirstController(_moneyTemplate, StartSize);
        Play(collector, _pool.Get(itemCount));
    }

    /// <summary>The same with coins that somebody has made already.</summary>
    public void Play(Transform collector, IReadOnlyList<SceneObject> items) => new Routine(this).Start(ct => Fly(collector, items, ct));

    private async Task Fly(Transform collector, IReadOnlyList<SceneObject> items, CancellationToken ct)
    {
        _grabbingMoney = true;
        var coins = new FlyingMoney[items.Count];
        for (int i = 0; i < coins.Length; i++)
        {
            var coin = items[i].Transform;
            coin.KillTweens();
            // Must come before the FlyingMoney is made, because its constructor takes the coin's
            // position as the start of the way.
            coin.Position = Transform.Position;
            coins[i] = new(collector, coin, _collectRange, _collectSpins);
        }

        float start = Clock.Time;
        while (Clock.Time < start + _collectDuration)
        {
            // Each coin stretches this progress by its own stagger: with 0.25 it arrives after
            // three quarters of the duration.
            foreach (var coin in coins) coin.SetProgress((Clock.Time - start) / _collectDuration);
            await Wait.NextFrame(ct);
        }

        // Cleared before the callbacks, so that they already see the shower as over.
        _grabbingMoney = false;
        _onCompleteCallback?.Invoke();
        // The loop can end before progress reaches 1, so a coin with hardly any stagger may still
        // be out. Destroyed coins are skipped.
        foreach (var item in items)
            if (item != null) item.Require<TemplatePoolReference>().ReleaseToPool();
        await Wait.Seconds(LastLook, ct);
        Object.Destroy();
    }
}
