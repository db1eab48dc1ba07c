using Quandrel.Runtime;

/// <summary>Tells what a prop template shows, and its picture.</summary>
public sealed class CharacterProp : Component
{
    public Template? propModel;
    public Sprite? propIcon;
}
