namespace Quandrel.Application.SaveNotices;

using Quandrel.Runtime;

/// <summary>Binds what the player hears about the save.</summary>
public sealed class SaveNoticesInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<SaveNoticesController>();
}
