namespace Quandrel.Application.Rewards;

using Quandrel.AddressableResources;
using Quandrel.Utils;

/// <summary>Base of what grants a hat, an item or a pet: an asset describes it, which stays loaded until the handler is disposed.</summary>
public abstract class CollectibleRewardHandler<TConfig> : RewardHandler where TConfig : class
{
    private Option<IDisposableAsset<TConfig>> _loadedAsset;

    protected Option<TConfig> LoadedConfig => _loadedAsset.FlatMap(static loaded => loaded.Asset);

    protected abstract Task<IDisposableAsset<TConfig>> LoadConfig(CancellationToken ct);

    protected abstract void Claim(TConfig config);

    protected abstract Task Show(TConfig config, CancellationToken ct);

    protected sealed override async Task Load(CancellationToken ct) => _loadedAsset = (await LoadConfig(ct)).ToOption();

    protected override void Claim(string source)
    {
        foreach (var config in LoadedConfig) Claim(config);
    }

    protected sealed override async Task Show(CancellationToken ct)
    {
        foreach (var config in LoadedConfig) await Show(config, ct);
    }

    protected sealed override void Dispose()
    {
        foreach (var loaded in _loadedAsset) loaded.Dispose();
        _loadedAsset = default;
    }
}
