namespace Quandrel.Runtime;

/// <summary>
/// For components on the object of a solid collider, or of its <see cref="Body"/>, that begins to touch another solid one.
/// Told after the physics step.
/// </summary>
public interface ICollisionEnter
{
    void OnCollisionEnter(in Impact impact);
}
