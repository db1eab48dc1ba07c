namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One type's view of a load that was made without a type.</summary>
public sealed class DisposableAddressable<T>(AssetHandle<object> asyncOperationHandle) : IDisposable where T : class
{
    public Option<T> Asset => asyncOperationHandle.IsValid ? (asyncOperationHandle.Result as T).ToOption() : default;

    public void Dispose() => asyncOperationHandle.Dispose();
}
