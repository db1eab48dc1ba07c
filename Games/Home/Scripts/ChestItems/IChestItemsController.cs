namespace Quandrel.Home.ChestItems;

using R3;

/// <summary>The chests that open when somebody walks into them.</summary>
public interface IChestItemsController
{
    ReadOnlyReactiveProperty<int> ChestCount { get; }

    void RegisterListener(IChestOpenedCallbackListener listener);

    void UnregisterListener(IChestOpenedCallbackListener listener);

    /// <summary>Told of each opened chest.</summary>
    public interface IChestOpenedCallbackListener
    {
        /// <summary>When the prize is stored, before it is shown.</summary>
        void ChestTaken();

        /// <summary>Awaited when the player has seen it.</summary>
        Task ChestOpened(CancellationToken ct);
    }
}
