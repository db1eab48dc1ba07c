/*
 * Registers the round, camera and joystick installers, whose services the controller takes in its
 * constructor, and then the controller itself with its level, video, analytics and config
 * services. Each of the latter is bound as a single instance, so all users share its state.
 */
namespace Quandrel.MunchSwell;

using Quandrel.MunchSwell.Ads;
using Quandrel.MunchSwell.Analytics;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.Rounds;

/// <summary>Binds the game's services.</summary>
public sealed class MunchSwellInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<RoundInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.BindSingle<MunchSwellController>();
        bindings.BindSingle<MunchSwellLevelController>();
        bindings.BindSingle<MunchSwellAdvertisementController>();
        bindings.BindSingle<MunchSwellAnalyticsController>();
        bindings.BindSingle<MunchSwellConfig.Provider>();
        bindings.BindSingle<SoundsConfig.Provider>();
    }
}
