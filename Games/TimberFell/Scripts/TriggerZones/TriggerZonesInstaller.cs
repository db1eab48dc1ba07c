namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Runtime;

/// <summary>Binds the places of a level.</summary>
public sealed class TriggerZonesInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<TriggerZonesController>();
}
