namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Who is on his way to a car or to a place, in the order in which they set out.</summary>
public sealed class Walkers : Component
{
    public required CubeClogEngine Engine { get; init; }

    public List<Block> All { get; } = [];

    /// <summary>None: nobody is so near.</summary>
    public Block? Nearest(Vector3 place, float within)
    {
        Block? nearest = null;
        foreach (var walker in All)
            if (walker != null && Vector3.Distance(walker.Transform.Position, place) is var far && far < within) (nearest, within) = (walker, far);
        return nearest;
    }

    protected override void OnCreated() => Engine.Tapped += block =>
    {
        if (block.CanMove) All.Add(block);
    };

    protected override void OnUpdate()
    {
        for (int i = All.Count - 1; i >= 0; i--)
            if (All[i] == null || !All[i]._animator.IsOn(All[i]._movingAnimationName)) All.RemoveAt(i);
    }
}
