namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>A piece of coloured ground.</summary>
public sealed class Block : Component
{
    private const float Gone = 4;

    public Type type;

    /// <summary>All that it may look like.</summary>
    public SceneObject[] models = [];

    /// <summary>With the clip "Block Die".</summary>
    public required ClipPlayer anim;

    /// <summary>The colours of the ground. A line may go on from a joker in any of them.</summary>
    public enum Type
    {
        groundA = 0,
        groundB = 1,
        groundC = 2,
        joker = 3,
        box = 4,
    }

    /// <summary>It falls away.</summary>
    public void Die()
    {
        anim.Play("Block Die");
        Tweens.After(Gone, Object.Destroy).For(this);
    }
}
