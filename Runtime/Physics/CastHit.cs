namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What a cast has met.</summary>
public readonly record struct CastHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;
}
