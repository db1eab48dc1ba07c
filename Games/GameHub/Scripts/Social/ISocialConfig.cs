/*
 * Supplies the friends from whom SocialController picks those to list.
 */
namespace Quandrel.GameHub.Social;

/// <summary>The player's friends.</summary>
public interface ISocialConfig
{
    IReadOnlyList<ISocialPlayerConfig> PlayerFriends { get; }
}
