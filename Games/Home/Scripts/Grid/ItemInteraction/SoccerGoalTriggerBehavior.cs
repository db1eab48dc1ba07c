/*
 * Answers a collider tagged as a ball with particles and the goal's jolt, and leaves the goal
 * switched as it was. While the item floats, a ball that touches the trigger sets off nothing.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;

/// <summary>Sees the ball roll in.</summary>
public sealed class SoccerGoalTriggerBehavior : Component, ITriggerEnter
{
    private const string BALL_TAG = "Ball";
    private const int GoalParticles = 100;

    public required Particles _goalParticles;
    public required GridItemBehaviour _itemBehavior;
    public required InteractableSoccerGoalBehavior _soccerGoalBehavior;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (_itemBehavior.IsFloating || other.Object.Tag != BALL_TAG) return;
        _goalParticles.Emit(GoalParticles);
        _soccerGoalBehavior.Cheer();
    }
}
