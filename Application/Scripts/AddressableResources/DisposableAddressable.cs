namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One type's view of a load that was made without a type.</summary>
public sealed class DisposableAddressable<T>(AssetHandle<object> asyncOperationHandle) : IDisposable where T : class
{
    private readonly AssetHandle<object> _asyncOperationHandle = asyncOperationHandle;

    public Option<T> Asset => _asyncOperationHandle.IsValid ? (_asyncOperationHandle.Result as T).ToOption() : default;

    public void Dispose() => _asyncOperationHandle.Dispose();
}
