namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Takes away the blocks that stand between the camera and the player, with the grass on them.</summary>
public sealed class SeeThrough : Component
{
    private const float From = .7f, To = 7, Step = .4f, Feet = .15f, Shoulder = .6f;

    private readonly Vanishing gone = new();
    private readonly List<MeshRenderer> looks = [];

    public required GridManager Grid { get; init; }

    protected override void OnLateUpdate()
    {
        for (int side = -1; side <= 1; side++)
            FindHiding(Transform.Position + new Vector3(0, Feet, 0) + Stage.Current.Camera.Right * side * Shoulder);
        gone.Update();
    }

    private void FindHiding(Vector3 from)
    {
        var way = Vector3.Normalize(Stage.Current.Camera.Position - from);
        for (float at = From; at < To; at += Step)
        {
            var block = Grid.GetBlock(Grid.grid.WorldToCell(from + way * at));
            if (block == null || block.liquid) continue;
            looks.Clear();
            block.Object.GetAllInChildren(looks);
            foreach (var look in looks) gone.Hide(look);
        }
    }
}
