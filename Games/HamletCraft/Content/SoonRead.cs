namespace Quandrel.HamletCraft.Content;

using Quandrel.Runtime;

/// <summary>A word in passing: it is there as long as it takes to read it, and only beside the other counters and keys.</summary>
public sealed class SoonRead : Component
{
    private const float Reading = 4;

    private float seen, shown;

    public required CanvasGroup Others { get; init; }

    protected override void OnEnabled()
    {
        (seen, shown) = (0, 0);
        Transform.LocalScale = default;
    }

    protected override void OnUpdate()
    {
        bool isDue = seen < Reading && Others.Interactable;
        if (isDue) seen += Clock.Delta;
        shown = shown.Blinking(isDue);
        Transform.LocalScale = new(shown);
    }
}
