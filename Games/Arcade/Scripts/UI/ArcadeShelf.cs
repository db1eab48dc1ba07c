namespace Quandrel.Arcade.UI;

using Quandrel.Runtime;

/// <summary>One board with room for some toys side by side.</summary>
public sealed class ArcadeShelf : Component
{
    public required IReadOnlyList<ArcadeToy> _places;
}
