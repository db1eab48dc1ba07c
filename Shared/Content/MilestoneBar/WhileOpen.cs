namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Leaves the picture with the way out: below the screen that ends a level, nobody needs to read what makes one.</summary>
internal sealed class WhileOpen : Component
{
    private const float PerSecond = 14;

    public required Button WayOut { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnUpdate() => Face.Alpha = Face.Alpha.Nearing(WayOut.Interactable ? 1 : 0, PerSecond);
}
