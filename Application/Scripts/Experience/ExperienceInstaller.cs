/*
 * Binds the experience controller, its UI controller and the two config providers once each; the
 * analytics they report to has its own installer.
 */
namespace Quandrel.Application.Experience;

using Quandrel.Runtime;

/// <summary>Binds experience and its screen.</summary>
public sealed class ExperienceInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<ExperienceController>();
        bindings.BindSingle<ExperienceUIController>();
        bindings.BindSingle<PlayerLevelConfigsProvider>();
        bindings.BindSingle<ExperienceFaucetConfigProvider>();
    }
}
