namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>Shows whoever carries bricks where they are wanted: over the foot of his own stairs, until he is there.</summary>
public sealed class ToTheStairs : Component
{
    private const int Load = 3;
    private const float Near = 1.2f;

    public required BrickDerbyCharacter Racer { get; init; }
    public required Finish Finish { get; init; }
    public required SceneObject Arrow { get; init; }

    protected override void OnUpdate() =>
        Arrow.SetActive(Racer.Blocks.Count >= Load && Finish.Winner == null && Racer.Transform.Position.Z < Arrow.Transform.Position.Z - Near);
}
