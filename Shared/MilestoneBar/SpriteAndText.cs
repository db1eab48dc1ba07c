namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Runtime;

/// <summary>A counter: its object, its icon, its amount.</summary>
public sealed class SpriteAndText
{
    public required SceneObject Parent;
    public required Image Sprite;
    public required Label Text;
}
