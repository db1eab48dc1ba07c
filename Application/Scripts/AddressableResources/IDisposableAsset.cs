namespace Quandrel.AddressableResources;

using Quandrel.Utils;

/// <summary>A loaded asset. Whoever receives it disposes it when done.</summary>
public interface IDisposableAsset<T> : IDisposable
{
    /// <summary>Absent once the asset is released, or when it is not what was asked for.</summary>
    Option<T> Asset { get; }
}
