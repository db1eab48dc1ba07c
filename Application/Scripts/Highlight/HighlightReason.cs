namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>What the player gains by pressing the element. It is said while all else is dark, so that nobody wonders why.</summary>
public sealed class HighlightReason : Component
{
    /// <summary>Keys at the foot of the picture are what it often speaks of.</summary>
    public const float OverTheKeys = 300;

    public required string _text;

    /// <summary>Above the foot of the picture.</summary>
    public float _height = OverTheKeys;
}
