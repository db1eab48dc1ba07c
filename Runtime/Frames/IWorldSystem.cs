namespace Quandrel.Runtime;

/// <summary>A system that takes part in the frames of its world.</summary>
public interface IWorldSystem
{
    /// <summary>Called once, when the world first uses the system.</summary>
    void Attach(World world);
}
