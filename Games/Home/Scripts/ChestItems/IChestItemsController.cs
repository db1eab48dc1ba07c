namespace Quandrel.Home.ChestItems;

using R3;

/// <summary>The chests that open when somebody walks into them.</summary>
public interface IChestItemsController
{
    ReadOnlyReactiveProperty<int> ChestCount { get; }

    void RegisterListener(IChestOpenedCallbackListener listener);

    void UnregisterListener(IChestOpenedCallbackListener listener);

    /// <summary>Told of each opened chest; awaited.</summary>
    public interface IChestOpenedCallbackListener
    {
        Task ChestOpened(CancellationToken ct);
    }
}
