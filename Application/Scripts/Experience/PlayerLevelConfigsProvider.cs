namespace Quandrel.Application.Experience;

using Quandrel.AddressableResources;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Utils;

/// <summary>Finds the table of player levels, which has a variant for players who live in the hub.</summary>
public sealed class PlayerLevelConfigsProvider(IRemoteConfigController remoteConfigController)
    : AddressableResourcesProvider<PlayerLevelConfigs, IPlayerLevelConfigs>
{
    public const string KEY = "Application/PlayerLevelConfigs", DEFAULT_VARIANT = "default", GAME_HUB_VARIANT = "game-hub";

    protected override IEnumerable<string> AddressableKeys =>
        [KEY, remoteConfigController.GetBooleanValue("game_hub", suppressExceptions: false).Is(true) ? GAME_HUB_VARIANT : DEFAULT_VARIANT];
}
