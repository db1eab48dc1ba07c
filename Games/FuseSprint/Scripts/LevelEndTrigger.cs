namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>Behind the last wall: whoever comes here has won.</summary>
public sealed class LevelEndTrigger : Component
{
    public required SceneObject _effects;

    public void ShowEffects() => _effects.SetActive(true);

    protected override void OnCreated() => _effects.SetActive(false);
}
