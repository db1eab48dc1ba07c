/*
 * Registers the settings controller and its analytics as single bindings, so that whoever uses the
 * settings shares one controller.
 */
namespace Quandrel.Application.Settings;

using Quandrel.Application.Settings.Analytics;
using Quandrel.Runtime;

/// <summary>Binds the player's settings.</summary>
public sealed class SettingsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SettingsController>();
        bindings.BindSingle<SettingsAnalyticsController>();
    }
}
