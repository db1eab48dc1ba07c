namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets blocks that stand between the camera and the player shine through, with the grass on them.</summary>
public sealed class SeeThrough : Component
{
    private const float From = .7f, To = 7, Step = .4f, Feet = .15f, Clear = .06f, Shoulder = .6f, Rate = 9, Whole = .99f;

    private readonly Dictionary<Block, List<MeshRenderer>> faded = [];
    private readonly HashSet<Block> hiding = [];
    private readonly List<Block> whole = [];

    public required GridManager Grid { get; init; }

    protected override void OnLateUpdate()
    {
        FindHiding();
        float share = Clock.Share(Rate);
        foreach (var (block, looks) in faded)
        {
            bool isHiding = hiding.Contains(block);
            foreach (var look in looks) look.Opacity = float.Lerp(look.Opacity, isHiding ? Clear : 1, share);
            if (block != null && (isHiding || looks[0].Opacity < Whole)) continue;
            foreach (var look in looks) look.Opacity = 1;
            whole.Add(block!);
        }

        foreach (var block in whole) faded.Remove(block);
        whole.Clear();
    }

    private void FindHiding()
    {
        hiding.Clear();
        for (int side = -1; side <= 1; side++)
            FindHiding(Transform.Position + new Vector3(0, Feet, 0) + Stage.Current.Camera.Right * side * Shoulder);
    }

    private void FindHiding(Vector3 from)
    {
        var way = Vector3.Normalize(Stage.Current.Camera.Position - from);
        for (float at = From; at < To; at += Step)
        {
            var block = Grid.GetBlock(Grid.grid.WorldToCell(from + way * at));
            if (block == null || block.liquid || !hiding.Add(block) || faded.ContainsKey(block)) continue;
            if (block.Object.GetAllInChildren<MeshRenderer>() is { Count: > 0 } looks) faded.Add(block, looks);
        }
    }
}
