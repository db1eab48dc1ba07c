/*
 * Holds the friends as data and exposes them through the read-only interface, while the nested
 * provider names the key under which the config is found.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.AddressableResources;

/// <inheritdoc cref="ISocialConfig"/>
public sealed class SocialConfig : ISocialConfig
{
    public required SocialPlayerConfig[] _playerFriends;

    public IReadOnlyList<ISocialPlayerConfig> PlayerFriends => _playerFriends;

    /// <summary>Finds the friends.</summary>
    public sealed class Provider : AddressableResourcesProvider<SocialConfig, ISocialConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["GameHub/SocialConfig"];
    }
}
