/*
 * Binds BirdController, through which birds are brought to the home.
 */
namespace Quandrel.Home.Animals;

using Quandrel.Runtime;

public sealed class BirdInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<BirdController>();
}
