namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>Stands beside an animator whose clips tell when a foot comes down.</summary>
public sealed class FootstepAnimationEventBehaviour : Component
{
    public event Action? OnFootStepDown;

    public void OnStep() => OnFootStepDown?.Invoke();
}
