namespace Quandrel;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// The coins of one scene: a counter, and coins that fly to it from where they were earned. They count as they arrive, and go with the scene.
/// </summary>
public sealed class GenericCoinUI : SingletonBehaviour<GenericCoinUI>
{
    private const float FLIGHT_SECONDS = 1, FIRST_NEWS_AFTER = 0.1f;

    /// <summary>Flying coins are made below it.</summary>
    public required CanvasGroup _gameUICanvasGroup;
    public required RectTransform _coinCountIcon;
    public required Template _coinIconTemplate;

    /// <summary>The share of the way by the share of the time; it may overshoot.</summary>
    public required Curve _moveCurve;
    public required Label _coinCountText;
    public required ClipPlayer _coinCountAnim;
    public int CoinCount;

    /// <summary>Raised with each new number, and once with the first one.</summary>
    public static event Action<int>? OnCoinCountChanged
    {
        add => World.Current.Get<Listeners>().Changed += value;
        remove => World.Current.Get<Listeners>().Changed -= value;
    }

    private sealed class Listeners : IWorldSystem
    {
        public Action<int>? Changed;

        public void Attach(World world) { }
    }

    /// <summary>Lets coins fly from a place in the world, one after the other.</summary>
    public void AddCoinFromWorld(Vector3 startPosition, int amount, float randomPositionRange, float delayBetweenCoins, float startDelay) =>
        CreateCoins(startPosition, amount, randomPositionRange, delayBetweenCoins, startDelay, DestroyToken).Forget();

    /// <param name="amount">Negative to spend.</param>
    public void ChangeCoinCount(int amount)
    {
        CoinCount += amount;
        Announce();
        UpdateUI();
    }

    protected override void OnStarted()
    {
        _coinCountText.SetNumber(CoinCount);
        Tweens.After(FIRST_NEWS_AFTER, Announce).For(this);
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.C)) AddCoinFromWorld(Vector3.Zero, 1, 0, 0.05f, 0);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        this.KillTweens();
    }

    private void Announce() => World.Current.Get<Listeners>().Changed?.Invoke(CoinCount);

    private void UpdateUI()
    {
        _coinCountText.SetNumber(CoinCount);
        _coinCountAnim.Play();
    }

    private async Task CreateCoins(Vector3 from, int amount, float range, float delay, float startDelay, CancellationToken ct)
    {
        await Wait.Seconds(startDelay, ct);
        for (int i = 0; i < amount; i++)
        {
            TweenCoin(from + Dice.InSphere() * range, 1, 1, ct).Forget();
            await Wait.Seconds(delay, ct);
        }
    }

    private async Task TweenCoin(Vector3 startPosition, int value, float scale, CancellationToken ct)
    {
        var coin = (RectTransform)_coinIconTemplate.Create(_gameUICanvasGroup.Object).Transform;
        coin.LocalScale = new(scale);
        coin.PlaceOver(startPosition);
        var start = coin.Position;
        for (float t = 0; t < FLIGHT_SECONDS; t += Clock.Delta)
        {
            coin.Position = start + (_coinCountIcon.Position - start) * _moveCurve.At(t / FLIGHT_SECONDS);
            await Wait.NextFrame(ct);
        }

        coin.Object.Destroy();
        ChangeCoinCount(value);
    }
}
