using Quandrel.Runtime;

/// <summary>The sticks of a scene. Switch its object off, and nobody steers.</summary>
public sealed class Joysticks : SingletonBehaviour<Joysticks>
{
    public required Joystick Move;
    public Joystick? Shoot;
}
