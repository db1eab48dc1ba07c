namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Takes away the blocks that stand between the camera and somebody, with the grass on them.</summary>
public sealed class SeeThrough : Component
{
    private const float From = .7f, To = 7, Step = .4f, Feet = .15f, Shoulder = .6f, Apart = 1.2f;

    private static readonly Vector3Int Up = new(0, 0, 1);

    private readonly Vanishing gone = new();

    public required GridManager Grid { get; init; }

    /// <summary>For as long as he has to be seen; none: always.</summary>
    public Func<bool>? IsWanted { get; init; }

    /// <summary>How many shoulders wide to either side one sees the ground around him, and how far towards us.</summary>
    public int Sides { get; init; } = 1;

    /// <inheritdoc cref="Sides"/>
    public float Before { get; init; }

    /// <summary>The same away from us.</summary>
    public float Behind { get; init; }

    protected override void OnLateUpdate()
    {
        if (IsWanted?.Invoke() != false) FindAllHiding();
        gone.Update();
    }

    private void FindAllHiding()
    {
        var camera = Stage.Current.Camera;
        var (feet, toUs) = (Transform.Position + new Vector3(0, Feet, 0), -(camera.Forward with { Y = 0 }).Direction());
        for (float near = -Behind; near <= Before; near += Apart)
            for (int side = -Sides; side <= Sides; side++) FindHiding(feet + toUs * near + camera.Right * side * Shoulder);
    }

    private void FindHiding(Vector3 from)
    {
        var way = Vector3.Normalize(Stage.Current.Camera.Position - from);
        for (float at = From; at < To; at += Step)
        {
            // With all that lies on it, or that would hang in the air.
            for (var cell = Grid.grid.WorldToCell(from + way * at); Grid.GetBlock(cell) is var block && block != null; cell += Up)
                if (!block.liquid) gone.Hide(block.Object);
        }
    }
}
