namespace Quandrel.Runtime;

/// <summary>What every shape in the physics world can say: whose it is.</summary>
internal interface IColliderShape
{
    Collider Owner { get; }

    /// <summary>Taken out of the world for good. The solver's own lists may know it for a while; its owner, and all that he knows, go at
    /// once.</summary>
    void LetGo();
}
