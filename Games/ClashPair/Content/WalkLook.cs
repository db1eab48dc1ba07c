namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>Moves the legs of whoever is on his way.</summary>
public sealed class WalkLook : Component
{
    public required Character Character { get; init; }
    public required Animator Moves { get; init; }

    protected override void OnUpdate()
    {
        Moves.Set("moving", Character.movePath.Count > 0 && Character.busy);
        Moves.Set("running", true);
    }
}
