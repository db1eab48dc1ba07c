namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Walks where the player taps.</summary>
public sealed class Character : Component
{
    public required WalkAgent agent;
    public Vector3 moveTarget;

    public void MoveToTarget(Vector3 target, float stoppingDistance)
    {
        agent.StoppingDistance = stoppingDistance;
        agent.Destination = moveTarget = target;
    }
}
