namespace Quandrel.Home.MainButtons;

using Quandrel.Runtime;

/// <summary>Binds the display over the home.</summary>
public sealed class MainButtonsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<MainButtonsController>();
}
