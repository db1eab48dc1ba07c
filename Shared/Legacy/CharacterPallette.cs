using Quandrel.Runtime;

/// <summary>The figures that can be chosen, and what they wear and carry. A figure is named by its template.</summary>
public sealed record CharacterPallette
{
    /// <summary>A figure to choose.</summary>
    /// <param name="rightHandItemScale">0 leaves the hand item as it is.</param>
    public readonly record struct Character(Template model, Sprite icon, float rightHandItemScale = 0);

    /// <summary>Something to wear, and its picture.</summary>
    public readonly record struct Prop(Template propModel, Sprite propIcon);

    /// <summary>The first one is what a new player looks like.</summary>
    public Character[] Characters { get; init; } = [];
    public Prop[] Props { get; init; } = [];

    /// <summary>What is really worn, in the order of <see cref="Props"/>.</summary>
    public Template[] PropsPlain { get; init; } = [];

    /// <summary>The first one is held.</summary>
    public Template[] RightHandItems { get; init; } = [];
}
