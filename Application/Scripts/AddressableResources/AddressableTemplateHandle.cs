/*
 * Holds at most one object built from the template and owns it until the next Instantiate or
 * Dispose. The work is done before the task is returned, so the token counts only at the start,
 * and errors arrive through the task.
 */
namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <inheritdoc cref="IAddressableTemplateHandle{TInterface}"/>
public sealed class AddressableTemplateHandle<TInterface>(AssetReference<Template> assetReference) : IAddressableTemplateHandle<TInterface>
    where TInterface : class
{
    private AssetInstance? _instance;

    public Task<Option<TInterface>> Instantiate(CancellationToken ct)
    {
        if (ct.IsCancellationRequested) return Task.FromCanceled<Option<TInterface>>(ct);
        try
        {
            // The former object goes first, so it is gone even if the new build fails. An object
            // without the wanted component is held too, and needs disposing like any other.
            Dispose();
            _instance = assetReference.Instantiate();
            return Task.FromResult(_instance.Object.Get<TInterface>().ToOption());
        }
        catch (Exception error) { return Task.FromException<Option<TInterface>>(error); }
    }

    public void Dispose()
    {
        _instance?.Dispose();
        _instance = null;
    }
}
