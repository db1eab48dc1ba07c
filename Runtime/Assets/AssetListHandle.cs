/*
 * Takes one use of each asset in a list, keeps the results in the same order, and ends all those
 * uses together on Dispose.
 */
namespace Quandrel.Runtime;

/// <summary>One use of several assets that were loaded together.</summary>
public sealed class AssetListHandle<T> : IDisposable where T : class
{
    private readonly List<AssetHandle<T>> handles = [];
    private readonly List<T> result = [];

    internal AssetListHandle(List<Asset> assets)
    {
        try
        {
            foreach (var asset in assets)
            {
                var handle = new AssetHandle<T>(asset);
                handles.Add(handle);
                result.Add(handle.Result);
            }
        }
        catch
        {
            // When a later asset cannot be made, the uses already taken must end here, since the
            // caller gets no handle to dispose.
            Dispose();
            throw;
        }
    }

    public IReadOnlyList<T> Result => result;

    public void Dispose()
    {
        foreach (var handle in handles) handle.Dispose();
    }
}
