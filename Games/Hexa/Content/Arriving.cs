namespace Quandrel.HexIsland;

using Quandrel.Runtime;

/// <summary>Lets somebody come who needs the world to be there: he takes his place and this object's.</summary>
public sealed class Arriving : Component
{
    public required Template What { get; init; }

    protected override void OnStarted()
    {
        What.Create(Transform.Position, Transform.Rotation);
        Object.Destroy();
    }
}
