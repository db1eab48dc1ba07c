namespace Quandrel.Shared.PlayerCharacter;

using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Analytics;
using Quandrel.Shared.PlayerCharacter.Customization;

/// <summary>Binds the player's character and the screen that dresses it; needs the joystick, the cameras and the waypoint guide.</summary>
public sealed class PlayerCharacterInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PlayerCharacterController>();
        bindings.BindSingle<PlayerCharacterCustomizationController>();
        bindings.BindSingle<PlayerCharacterAnalyticsController>();
    }
}
