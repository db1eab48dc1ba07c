namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The arrow that leads the player. Neither a table nor a queue hides it.</summary>
public static class GuidingArrow
{
    public static MeshRenderer Drawn(Rgba? colour = null)
    {
        var arrow = Play.Arrow.Drawn(colour);
        arrow.Pass = DrawPass.Signal;
        return arrow;
    }
}
