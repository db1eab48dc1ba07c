/*
 * Installs the areas whose controllers PlayerCharacterController takes in its constructor, namely
 * scene engines, cameras, joystick and waypoint guide, and binds that controller together with
 * those for customization and analytics.
 */
namespace Quandrel.Shared.PlayerCharacter;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter.Analytics;
using Quandrel.Shared.PlayerCharacter.Customization;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;

/// <summary>Binds the player's character and the screen that dresses it.</summary>
public sealed class PlayerCharacterInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.Install<WaypointGuideInstaller>();
        bindings.BindSingle<PlayerCharacterController>();
        bindings.BindSingle<PlayerCharacterCustomizationController>();
        bindings.BindSingle<PlayerCharacterAnalyticsController>();
    }
}
