namespace Quandrel.Runtime;

/// <summary>A service that is called once, when all services of its container exist.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>A service that is called in every frame, after the components' updates.</summary>
public interface ITickable
{
    void Tick();
}

/// <summary>A service that is called in every frame, after the components' late updates.</summary>
public interface ILateTickable
{
    void LateTick();
}
