namespace Quandrel.Runtime;

/// <summary>For components that are told when two solid colliders part again.</summary>
public interface ICollisionExit
{
    void OnCollisionExit(Collider other);
}
