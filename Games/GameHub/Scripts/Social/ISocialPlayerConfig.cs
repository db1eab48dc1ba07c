/*
 * Describes a friend by name, level and house, and loads the two pictures only when asked, as
 * assets for the caller to dispose.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>A friend and his house.</summary>
public interface ISocialPlayerConfig
{
    string DisplayName { get; }
    int Level { get; }
    ISocialPlayerHouseConfig House { get; }

    Task<IDisposableAsset<Sprite>> LoadAvatar(CancellationToken ct);

    Task<IDisposableAsset<Sprite>> LoadFlag(CancellationToken ct);
}
