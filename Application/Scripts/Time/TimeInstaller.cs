/*
 * Binds TimeController as a single instance, for whatever asks for the time.
 */
namespace Quandrel.Application.Time;

using Quandrel.Runtime;

/// <summary>Binds the clock.</summary>
public sealed class TimeInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<TimeController>();
}
