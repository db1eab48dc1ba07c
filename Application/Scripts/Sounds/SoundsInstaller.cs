/*
 * Installs the bindings of the sound cheats and then binds SoundsController as a single instance
 * for the sounds.
 */
namespace Quandrel.Application.Sounds;

using Quandrel.Application.Sounds.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the sounds service.</summary>
public sealed class SoundsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SoundsCheatsInstaller>();
        bindings.BindSingle<SoundsController>();
    }
}
