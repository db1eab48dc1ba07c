namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Trees across the slope. Only near by one sees their single leaves, and from afar nothing but their crowns, all of them in one piece: there are
/// thousands in the picture.
/// </summary>
internal sealed class WoodStrip : Component
{
    private const float Afar = 160;
    private const int BetweenLooks = 12;

    private bool? isFar;
    private int frame;

    /// <summary>Where it begins, down the slope.</summary>
    public required float From { get; init; }

    public required SceneObject Trees { get; init; }

    /// <summary>Each of them, and what it looks like from near by.</summary>
    public required IReadOnlyList<(MeshRenderer Shown, MeshRecipe Look)> All { get; init; }

    public required SceneObject Crowns { get; init; }

    protected override void OnLateUpdate()
    {
        var eye = Stage.Current.Camera.Position;
        bool isNowFar = From - eye.Z > Afar;
        if (isNowFar != isFar)
        {
            isFar = isNowFar;
            Trees.SetActive(!isNowFar);
            Crowns.SetActive(isNowFar);
        }

        if (isNowFar || frame++ % BetweenLooks != 0) return;
        foreach (var (tree, look) in All)
        {
            Mesh now = AutumnTrees.From(Vector3.Distance(tree.Transform.Position, eye), look);
            if (tree.Mesh != now) tree.Mesh = now;
        }
    }
}
