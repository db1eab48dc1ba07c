namespace Quandrel.Runtime;

/// <summary>What every shape in the physics world can say: whose it is.</summary>
internal interface IColliderShape
{
    Collider Owner { get; }
}
