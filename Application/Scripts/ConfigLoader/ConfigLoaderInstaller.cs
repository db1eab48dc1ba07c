/*
 * Registers the config loader as a single binding, so that it can be injected.
 */
namespace Quandrel.Application.ConfigLoader;

using Quandrel.Runtime;

/// <summary>Binds the config loader.</summary>
public sealed class ConfigLoaderInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ConfigLoaderController>();
}
