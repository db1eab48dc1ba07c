/*
 * Registers the raft game's own controllers and pulls in the shared camera, round and joystick
 * installers. A service added to a constructor of these controllers needs a binding here, unless
 * it is bound elsewhere.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.Rounds;

/// <summary>Binds the game's services.</summary>
public sealed class BargeBrawlInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<BargeBrawlController>();
        bindings.BindSingle<BargeBrawlAnalyticsController>();
        bindings.BindSingle<RaftController>();
        bindings.BindSingle<LevelController>();
        bindings.BindSingle<ObjectiveController>();
        bindings.BindSingle<ResourceController>();
        bindings.Install<CameraInstaller>();
        bindings.Install<RoundInstaller>();
        bindings.Install<JoystickInstaller>();
    }
}
