namespace Quandrel.GrillRush.Level;

using Quandrel.AddressableResources;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Utils;

/// <summary>Loads the milestones: those of the whole product, or of the restaurant alone.</summary>
public sealed class LevelConfigProvider(IRemoteConfigController remoteConfigController) : AddressableResourcesProvider<LevelConfig, ILevelConfig>
{
    protected override IEnumerable<string> AddressableKeys =>
        [
            "GrillRush/LevelConfig",
            remoteConfigController.GetBooleanValue(GrillRusherConsts.RemoteConfig.EARLY_META_KEY, false).IsValidFalse() ? "never-meta" : "default"
        ];
}
