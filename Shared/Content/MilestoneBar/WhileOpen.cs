namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Leaves the picture with the way out: below the screen that ends a level, nobody needs to read what makes one.</summary>
internal sealed class WhileOpen : Component
{
    public required Button WayOut { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnUpdate() => Face.Alpha = Face.Alpha.Blinking(WayOut.Interactable);
}
