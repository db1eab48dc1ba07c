namespace Quandrel.Application.PregameChestUnlocking;

using Quandrel.Runtime;

/// <summary>Binds the offer of undecided chests, and the stage for it.</summary>
public sealed class PregameChestUnlockingInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PregameStage>();
        bindings.BindSingle<PregameChestUnlockingController>();
    }
}
