namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Runtime;

/// <summary>Destroys an object when a scene's event asks for it.</summary>
public sealed class DestroyTargetSceneObject : Component
{
    public required SceneObject _target;

    public void DestroyTarget() => _target.Destroy();
}
