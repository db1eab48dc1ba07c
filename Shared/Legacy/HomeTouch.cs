namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>Tells that the player touches the older home, before anybody looks what he touches there.</summary>
public sealed class HomeTouch : IWorldSystem
{
    public event Action? Began;

    public void Attach(World world) { }

    public void Begin() => Began?.Invoke();
}
