namespace Quandrel.Runtime;

/// <summary>Declares what one feature brings into a container.</summary>
public abstract class Installer
{
    public abstract void InstallBindings(Bindings bindings);
}
