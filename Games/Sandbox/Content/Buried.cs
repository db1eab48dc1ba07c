namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something that lies below a block, and comes to light as soon as somebody has dug that away.</summary>
public sealed class Buried : Component
{
    private const float Seconds = .35f, Within = .1f;

    private Vector3 size;

    protected override void OnStarted()
    {
        (size, Transform.LocalScale) = (Transform.LocalScale, Vector3.Zero);
        if (GridManager.Exists(out var grid)) grid.Settled += Look;
    }

    protected override void OnDestroyed()
    {
        if (GridManager.Exists(out var grid)) grid.Settled -= Look;
    }

    private void Look()
    {
        if (!GridManager.Exists(out var grid) || grid.GetBlock(grid.grid.WorldToCell(Transform.Position + new Vector3(0, Within, 0))) != null) return;
        grid.Settled -= Look;
        Transform.TweenScale(size, Seconds).Ease(Ease.OutBack);
        Object.Add(new Trampled());
    }
}
