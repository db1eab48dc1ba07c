using Quandrel.Runtime;

/// <summary>Bobs up and down without end.</summary>
public sealed class SimpleMovement : Component
{
    /// <summary>The height in the world that it rises to.</summary>
    public float _movementAmount = 5;

    protected override void OnStarted() => Transform.TweenMoveY(_movementAmount, 1).Ease(Ease.InOutSine).Endless(yoyo: true);

    protected override void OnDestroyed() => Transform.KillTweens();
}
