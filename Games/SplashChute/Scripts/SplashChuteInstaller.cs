/*
 * Installs the round, camera, swipe, analytics and cheat bindings, and binds the game's controller
 * as a single instance, whose constructor asks for services such as the round, swipe and camera
 * controllers.
 */
namespace Quandrel.SplashChute;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.Swipe;
using Quandrel.SplashChute.Analytics;
using Quandrel.SplashChute.Cheats;

/// <summary>Binds the game's services.</summary>
public sealed class SplashChuteInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<RoundInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<SwipeInstaller>();
        bindings.Install<SplashChuteAnalyticsInstaller>();
        bindings.Install<SplashChuteCheatsInstaller>();
        bindings.BindSingle<SplashChuteController>();
    }
}
