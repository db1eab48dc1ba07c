/*
 * Binds the classes of the start-up and of the first game, each as a single instance.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Runtime;

/// <summary>Binds what leads to the first game.</summary>
public sealed class StartUpInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<StartUpAnalytics>();
        bindings.BindSingle<RemoteSetup>();
        bindings.BindSingle<FeatureSetup>();
        bindings.BindSingle<ApplicationStartUp>();
        bindings.BindSingle<StartingGame>();
        bindings.BindSingle<GameStarts>();
        // The trail lives only in memory, so GameStarts and its readers must share this instance.
        bindings.BindSingle<GameTrail>();
    }
}
