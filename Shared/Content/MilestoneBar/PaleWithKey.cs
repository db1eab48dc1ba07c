namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>What a key promises calls nobody as long as the key can't be used: it is as pale.</summary>
internal sealed class PaleWithKey : Component
{
    private const float Pale = .4f;

    public required Button Key { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnUpdate() => Face.Alpha = Key.Interactable ? 1 : Pale;
}
