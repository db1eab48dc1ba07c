namespace Quandrel.SplashChute.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the game's page of the console and the keys that go with it.</summary>
public sealed class SplashChuteCheatsInstaller : CheatsInstallerBase<SplashChuteCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<SplashChuteCheatsController>();
}
