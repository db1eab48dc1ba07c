namespace Quandrel.Shared.Joystick;

using Quandrel.Runtime;

/// <summary>Binds the joystick of a game.</summary>
public sealed class JoystickInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<JoystickController>();
}
