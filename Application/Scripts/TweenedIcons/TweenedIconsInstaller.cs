/*
 * Binds TweenedIconsController as a single instance, so registering and searching screens share
 * one register.
 */
namespace Quandrel.Application.TweenedIcons;

using Quandrel.Runtime;

/// <summary>Binds the register of counters.</summary>
public sealed class TweenedIconsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<TweenedIconsController>();
}
