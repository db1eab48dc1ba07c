namespace Quandrel.HamletCraft.Content;

using Quandrel.Runtime;

/// <summary>Puts the sickle into the hand of who works in a field.</summary>
public sealed class Reaping : Component
{
    public required Animator Animator { get; init; }
    public required SceneObject Tool { get; init; }

    protected override void OnUpdate() => Tool.SetActive(Animator.IsOn(HamletCraftCharacter.HARVESTING));
}
