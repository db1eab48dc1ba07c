namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>What the player gains by pressing the element. It is said while all else is dark, so that nobody wonders why.</summary>
public sealed class HighlightReason : Component
{
    public required string _text;
}
