namespace Quandrel.Application.Cheats;

using Quandrel.Runtime;

/// <summary>Base of the installers that bring pages into the console. Builds for players bind nothing of it.</summary>
public abstract class CheatsInstallerBase<TInstaller> : Installer where TInstaller : CheatsInstallerBase<TInstaller>
{
    public sealed override void InstallBindings(Bindings bindings)
    {
#if DEBUG
        if (!bindings.Has<ICheatsController>()) bindings.BindSingle<CheatsController>();
        InstallCheatBindings(bindings);
#endif
    }

    protected abstract void InstallCheatBindings(Bindings bindings);
}
