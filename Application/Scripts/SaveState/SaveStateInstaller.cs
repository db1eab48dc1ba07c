namespace Quandrel.Application.SaveState;

using Quandrel.Runtime;

/// <summary>Binds the save document and its file.</summary>
public sealed class SaveStateInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SaveStateFileAccess>();
        bindings.BindSingle<SaveStateController>();
    }
}
