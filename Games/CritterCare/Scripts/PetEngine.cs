namespace Quandrel.CritterCare;

using Quandrel.Runtime;

/// <summary>What all pets of the field share.</summary>
public sealed class PetEngine : Component
{
    /// <summary>Stays where somebody has dug.</summary>
    public required Template HoleTemplate;

    /// <summary>All kinds of pets there are.</summary>
    public Template<PetBehavior>[] _petTemplates = [];

    public required WalkGround _navMesh;

    /// <summary>Whom the player's own pets keep close to.</summary>
    public required Transform PlayerTransform;

    public void BuildNavMesh() => _navMesh.Build();

    protected override void OnStarted() => BuildNavMesh();
}
