namespace Quandrel.Application.Sounds.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the sounds.</summary>
public sealed class SoundsCheatsInstaller : CheatsInstallerBase<SoundsCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<SoundsCheatsController>();
}
