namespace Quandrel.Runtime;

/// <summary>One use of a loaded asset; the asset goes when its last user has disposed.</summary>
public sealed class AssetHandle<T> : IDisposable where T : class
{
    private readonly AssetCatalogue.Asset asset;
    private readonly T result;

    internal AssetHandle(AssetCatalogue.Asset asset)
    {
        this.asset = asset;
        result = (T)asset.Take();
    }

    public bool IsValid { get; private set; } = true;

    public T Result => IsValid ? result : throw new ObjectDisposedException(asset.Address);

    public void Dispose()
    {
        if (!IsValid) return;
        IsValid = false;
        asset.Release();
    }
}
