namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>A plant that is gone once a block lies where it stands, or the ground below it is missing.</summary>
public sealed class Trampled : Component
{
    private const float Seconds = .4f, Within = .1f;

    protected override void OnStarted()
    {
        if (GridManager.Exists(out var grid)) grid.Settled += Look;
    }

    protected override void OnDestroyed()
    {
        if (GridManager.Exists(out var grid)) grid.Settled -= Look;
    }

    private void Look()
    {
        if (!GridManager.Exists(out var grid)) return;
        var cell = grid.grid.WorldToCell(Transform.Position + new System.Numerics.Vector3(0, Within, 0));
        if (grid.GetBlock(cell) == null && grid.GetBlock(cell - new Vector3Int(0, 0, 1)) != null) return;
        grid.Settled -= Look;
        Transform.TweenScale(0, Seconds).OnComplete(Object.Destroy);
    }
}
