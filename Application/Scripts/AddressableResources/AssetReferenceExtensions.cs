namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Loads what references point to.</summary>
public static class AssetReferenceExtensions
{
    public static Task<IDisposableAsset<T>> LoadAssetAsTask<T>(this AssetReference<T> assetReference, CancellationToken ct) where T : class =>
        LoadAssetAsTaskInternal<T, IDisposableAsset<T>>(assetReference, static asset => asset, ct);

    /// <summary>Loads an asset as an interface that its class implements.</summary>
    public static Task<IDisposableAsset<TI>> LoadAssetAsTask<T, TI>(this AssetReference<T> assetReference, CancellationToken ct) where T : class where TI : class =>
        LoadAssetAsTaskInternal(assetReference, Cast<T, TI>, ct);

    /// <summary>Loads a template without building an object from it.</summary>
    public static Task<IDisposableAsset<Template>> LoadSceneObjectAsTask(this AssetReference<Template> assetReference, CancellationToken ct) =>
        assetReference.LoadAssetAsTask(ct);

    /// <summary>Loads a template as the component on its root, to read from it; no object is built.</summary>
    public static Task<IDisposableAsset<TComponent>> LoadSceneObjectAsTask<TComponent>(this AssetReference<Template> assetReference, CancellationToken ct)
        where TComponent : class => LoadAssetAsTaskInternal(assetReference, ToComponent<TComponent>, ct);

    public static IDisposableAsset<TInterface> Cast<TAsset, TInterface>(this IDisposableAsset<TAsset> disposableAsset) where TInterface : class =>
        new CastedDisposableAsset<TAsset, TInterface>(disposableAsset);

    public static IDisposableAsset<TComponent> ToComponent<TComponent>(this IDisposableAsset<Template> disposableAsset) where TComponent : class =>
        new DisposableAssetComponent<TComponent>(disposableAsset);

    private static Task<TResult> LoadAssetAsTaskInternal<T, TResult>(
        AssetReference<T> assetReference, Func<IDisposableAsset<T>, TResult> convert, CancellationToken ct)
        where T : class
    {
        if (ct.IsCancellationRequested) return Task.FromCanceled<TResult>(ct);
        try { return Task.FromResult(convert(new DisposableHandle<T>(assetReference.Load()))); }
        catch (Exception error) { return Task.FromException<TResult>(error); }
    }

    private sealed class DisposableHandle<T>(AssetHandle<T> handle) : IDisposableAsset<T> where T : class
    {
        private readonly AssetHandle<T> _handle = handle;

        public Option<T> Asset => _handle.IsValid ? _handle.Result.ToOption() : default;

        public void Dispose() => _handle.Dispose();
    }

    private sealed class CastedDisposableAsset<TAsset, TInterface>(IDisposableAsset<TAsset> disposableAsset) : IDisposableAsset<TInterface>
        where TInterface : class
    {
        private readonly IDisposableAsset<TAsset> _disposableAsset = disposableAsset;

        public Option<TInterface> Asset => _disposableAsset.Asset.Map(static asset => asset as TInterface);

        public void Dispose() => _disposableAsset.Dispose();
    }

    private sealed class DisposableAssetComponent<TComponent>(IDisposableAsset<Template> disposableAsset) : IDisposableAsset<TComponent>
        where TComponent : class
    {
        private readonly IDisposableAsset<Template> _disposableAsset = disposableAsset;

        public Option<TComponent> Asset => _disposableAsset.Asset.Map(static template => template.Inert.Get<TComponent>());

        public void Dispose() => _disposableAsset.Dispose();
    }
}
