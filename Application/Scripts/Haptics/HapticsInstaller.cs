namespace Quandrel.Application.Haptics;

using Quandrel.Runtime;

/// <summary>Binds the vibrations, on a device that has none.</summary>
public sealed class HapticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SilentHapticsDevice>();
        bindings.BindSingle<HapticsController>();
    }
}
