/*
 * Binds the pets controller and its analytics, which the controller takes in its constructor, and
 * installs the cheats page for them.
 */
namespace Quandrel.Application.Pets;

using Quandrel.Application.Pets.Analytics;
using Quandrel.Application.Pets.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the pets.</summary>
public sealed class PetsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PetsController>();
        bindings.BindSingle<PetsAnalyticsController>();
        bindings.Install<PetsCheatsInstaller>();
    }
}
