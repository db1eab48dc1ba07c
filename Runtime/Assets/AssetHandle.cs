namespace Quandrel.Runtime;

/// <summary>One use of a loaded asset; the asset goes when its last user has disposed.</summary>
public sealed class AssetHandle<T> : IDisposable where T : class
{
    private readonly Asset asset;
    private readonly T result;
    private bool released;

    internal AssetHandle(Asset asset)
    {
        this.asset = asset;
        result = (T)asset.Take();
    }

    /// <summary>True until the last use of the asset ends, be it this one or another.</summary>
    public bool IsValid => asset.Holds(result);

    internal string Address => asset.Address;

    public T Result => IsValid ? result : throw new ObjectDisposedException(asset.Address);

    public void Dispose()
    {
        if (released) return;
        released = true;
        asset.Release();
    }
}
