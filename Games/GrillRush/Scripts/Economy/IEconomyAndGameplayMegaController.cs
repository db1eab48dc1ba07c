namespace Quandrel.GrillRush.Economy;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>Runs the restaurant's goods and money.</summary>
public interface IEconomyAndGameplayMegaController
{
    Task Gameloop(CancellationToken ct);

    ReadOnlyReactiveProperty<int> GameCurrency { get; }

    Option<Sprite> GameCurrencySprite { get; }

    /// <summary>After somebody has changed the stored money.</summary>
    void UpdateGameCurrencyFromSaveState();

    Task SetupAfterSceneLoad(CancellationToken ct);

    /// <summary>Whoever asks has looked whether there is enough.</summary>
    void ExpendCurrency(int cost);

    void RegisterBurgerSold(IBurgersSoldListener listener);

    void UnregisterBurgerSold(IBurgersSoldListener listener);

    void RegisterUnlockStarsGiven(IUnlockStarsListener listener);

    void UnregisterUnlockStarsGiven(IUnlockStarsListener listener);

    /// <summary>Brings back who sat at the tables.</summary>
    void SetupCustomers();

    void SetupPlayerInLevel(ICameraController cameraController);

    interface IBurgersSoldListener
    {
        void BurgersSold(int amount);
    }

    interface IUnlockStarsListener
    {
        Task UnlockStarsGiven(int amount, CancellationToken ct);
    }
}
