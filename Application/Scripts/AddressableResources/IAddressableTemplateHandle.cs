namespace Quandrel.AddressableResources;

using Quandrel.Utils;

/// <summary>Builds one object from a referenced template; disposing the handle destroys it.</summary>
public interface IAddressableTemplateHandle<TInterface> : IDisposable
{
    /// <summary>The wanted component of the new object; absent when it has none.</summary>
    Task<Option<TInterface>> Instantiate(CancellationToken ct);
}
