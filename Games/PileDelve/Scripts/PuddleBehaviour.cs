namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>The paint that the ball leaves where it bounces.</summary>
public sealed class PuddleBehaviour : Component
{
    private const float Spreading = 1;

    public void PlayScaleTween()
    {
        Transform.KillTweens();
        Transform.LocalScale = default;
        Transform.TweenScale(1, Spreading).Ease(Ease.OutBack);
    }
}
