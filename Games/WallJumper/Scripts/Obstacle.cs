using System.Numerics;
using Quandrel.Runtime;

/// <summary>Goes up and down between the walls, and flinches when it is hit.</summary>
public sealed class Obstacle : Component
{
    private const float Flinch = .2f, FlinchSeconds = .5f;

    public Vector3 _moveAmount = new(0, 2, 0);
    public float _moveTime = 3;

    public void Hit()
    {
        Transform.CompleteTweens();
        Transform.TweenPunchScale(new(Flinch), FlinchSeconds, vibrato: 10, elasticity: 1);
    }

    protected override void OnStarted() =>
        Transform.TweenMove(Transform.Position + _moveAmount, _moveTime).Ease(Ease.Linear).Endless(yoyo: true).OnPhysicsSteps();
}
