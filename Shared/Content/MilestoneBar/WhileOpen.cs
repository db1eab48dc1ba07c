namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Leaves the picture with the way out: below the screen that ends a level, nobody needs to read what makes one.</summary>
internal sealed class WhileOpen : Component
{
    /// <summary>So long one reads it; then what it covers counts again.</summary>
    private const float Seconds = 8;

    private float seen;

    public required Button WayOut { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnUpdate()
    {
        if (WayOut.Interactable) seen += Clock.Delta;
        Face.Alpha = Face.Alpha.Blinking(WayOut.Interactable && seen < Seconds);
    }
}
