namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;

/// <summary>Binds the sounds service.</summary>
public sealed class SoundsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<SoundsController>();
}
