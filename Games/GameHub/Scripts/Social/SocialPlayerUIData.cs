namespace Quandrel.GameHub.Social;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>One row of the list of friends.</summary>
/// <param name="newGames">The friend has games that the player lacks.</param>
public sealed class SocialPlayerUIData(
    ISocialPlayerConfig socialPlayerConfig, IDisposableAsset<Sprite> avatarSprite, IDisposableAsset<Sprite> flagSprite, bool newGames)
{
    public ISocialPlayerConfig SocialPlayerConfig { get; } = socialPlayerConfig;
    public string Name { get; } = socialPlayerConfig.DisplayName;
    public int Level { get; } = socialPlayerConfig.Level;
    public IDisposableAsset<Sprite> AvatarSprite { get; } = avatarSprite;
    public IDisposableAsset<Sprite> FlagSprite { get; } = flagSprite;
    public bool NewGames { get; } = newGames;
}
