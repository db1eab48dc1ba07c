namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>By this everything on the road knows the runner.</summary>
public sealed class CharacterCollider : Component
{
    public required TitanDashCharacterVisuals _characterVisuals;

    public TitanDashCharacterVisuals CharacterVisuals => _characterVisuals;
    public bool IsImmortal => _characterVisuals.IsImmortal;
}
