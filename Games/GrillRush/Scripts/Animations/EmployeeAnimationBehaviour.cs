namespace Quandrel.GrillRush.Animations;

using Quandrel.Runtime;

/// <summary>Somebody who works at a station all day.</summary>
public sealed class EmployeeAnimationBehaviour : Component
{
    public required Animator Animator;

    protected override void OnStarted() => Animator.Set("isOperating", true);
}
