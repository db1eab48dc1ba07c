namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>What the player gains by pressing the element. It is said while all else is dark, so that nobody wonders why.</summary>
public sealed class HighlightReason : Component
{
    /// <summary>Keys at the foot of the picture are what it often speaks of.</summary>
    public const float OverTheKeys = 300;

    private const float OverStrip = 176;

    public required string _text;

    /// <summary>A strip at the foot of the picture that the sentence stays above, however high it grows.</summary>
    public RectTransform? _strip;

    /// <summary>Above the foot of the picture.</summary>
    public float Height => _strip == null ? OverTheKeys : _strip.AnchoredPosition.Y + _strip.Height + OverStrip;
}
