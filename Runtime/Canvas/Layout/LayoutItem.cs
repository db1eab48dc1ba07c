namespace Quandrel.Runtime;

/// <summary>Wishes of an element towards the layout that places it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Stays where it was put.</summary>
    public bool Ignored { get; set; }

    /// <summary>Its share of the room that the others leave free in a row or column.</summary>
    public float Grow { get; set; }

    /// <summary>How long it was before it last grew, and after: with less room it must shrink again.</summary>
    internal float OwnLength { get; set; }

    internal float GrownLength { get; set; }
}
