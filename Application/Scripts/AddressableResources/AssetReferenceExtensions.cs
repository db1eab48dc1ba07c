/*
 * Turns asset references into disposable assets that callers await. The public loads meet in
 * LoadAssetAsTaskInternal, which loads at once, wraps the handle in a DisposableHandle and lets a
 * convert function put a further view around it. These views own nothing but the asset they wrap:
 * reading goes inwards to the handle at each access, and disposing goes inwards too, so whoever
 * holds the outermost view releases the load.
 */
namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Loads what references point to.</summary>
public static class AssetReferenceExtensions
{
    public static Task<IDisposableAsset<T>> LoadAssetAsTask<T>(this AssetReference<T> assetReference, CancellationToken ct) where T : class =>
        LoadAssetAsTaskInternal<T, IDisposableAsset<T>>(assetReference, static asset => asset, ct);

    /// <summary>Loads an asset as an interface that its class implements.</summary>
    public static Task<IDisposableAsset<TI>> LoadAssetAsTask<T, TI>(this AssetReference<T> assetReference, CancellationToken ct)
        where T : class where TI : class =>
        LoadAssetAsTaskInternal(assetReference, Cast<T, TI>, ct);

    /// <summary>Loads a template without building an object from it.</summary>
    public static Task<IDisposableAsset<Template>> LoadSceneObjectAsTask(this AssetReference<Template> assetReference, CancellationToken ct) =>
        assetReference.LoadAssetAsTask(ct);

    /// <summary>Loads a template as the component on its root, to read from it; no object is built.</summary>
    public static Task<IDisposableAsset<TComponent>> LoadSceneObjectAsTask<TComponent>(
        this AssetReference<Template> assetReference, CancellationToken ct)
        where TComponent : class => LoadAssetAsTaskInternal(assetReference, ToComponent<TComponent>, ct);

    /// <summary>
    /// Takes over the given asset: disposing the result disposes the original, so a caller keeps
    /// and disposes just one of them.
    /// </summary>
    public static IDisposableAsset<TInterface> Cast<TAsset, TInterface>(this IDisposableAsset<TAsset> disposableAsset) where TInterface : class =>
        new CastedDisposableAsset<TAsset, TInterface>(disposableAsset);

    public static IDisposableAsset<TComponent> ToComponent<TComponent>(this IDisposableAsset<Template> disposableAsset) where TComponent : class =>
        new DisposableAssetComponent<TComponent>(disposableAsset);

    private static Task<TResult> LoadAssetAsTaskInternal<T, TResult>(
        AssetReference<T> assetReference, Func<IDisposableAsset<T>, TResult> convert, CancellationToken ct)
        where T : class
    {
        // The token is looked at once, before the load; a later cancellation does not undo it.
        // Failures of the load or of convert come back as a faulted task instead of being thrown
        // at the caller.
        if (ct.IsCancellationRequested) return Task.FromCanceled<TResult>(ct);
        try { return Task.FromResult(convert(new DisposableHandle<T>(assetReference.Load()))); }
        catch (Exception error) { return Task.FromException<TResult>(error); }
    }

    private sealed class DisposableHandle<T>(AssetHandle<T> handle) : IDisposableAsset<T> where T : class
    {
        /// <summary>
        /// Validity is checked at each read, so once the handle is released, the views around it
        /// turn absent as well.
        /// </summary>
        public Option<T> Asset => handle.IsValid ? handle.Result.ToOption() : default;

        public void Dispose() => handle.Dispose();
    }

    private sealed class CastedDisposableAsset<TAsset, TInterface>(IDisposableAsset<TAsset> disposableAsset) : IDisposableAsset<TInterface>
        where TInterface : class
    {
        /// <summary>
        /// The cast happens at reading, not at loading, and "as" gives null rather than throwing,
        /// so a class without the interface does not make the load fail.
        /// </summary>
        public Option<TInterface> Asset => disposableAsset.Asset.Map(static asset => asset as TInterface);

        public void Dispose() => disposableAsset.Dispose();
    }

    private sealed class DisposableAssetComponent<TComponent>(IDisposableAsset<Template> disposableAsset) : IDisposableAsset<TComponent>
        where TComponent : class
    {
        /// <summary>
        /// Looks the component up on the template's inert object at each read, so nothing is kept
        /// here that could outlive the load.
        /// </summary>
        public Option<TComponent> Asset => disposableAsset.Asset.Map(static template => template.Inert.Get<TComponent>());

        public void Dispose() => disposableAsset.Dispose();
    }
}
