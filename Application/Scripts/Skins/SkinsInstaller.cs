/*
 * Binds one SkinsController, which keeps the stored skin and the worn one in step.
 */
namespace Quandrel.Application.Skins;

using Quandrel.Runtime;

/// <summary>Binds the player's skin.</summary>
public sealed class SkinsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<SkinsController>();
}
