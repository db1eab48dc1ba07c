namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>
/// The place of a block that is missing: a white square where it can be set down, or the block itself, of glass, below one that came before it.
/// </summary>
public sealed class Gap : Component
{
    private static readonly Vector3Int Up = new(0, 0, 1);

    public required Vector3Int Cell { get; init; }
    public required MeshRenderer Square { get; init; }
    public required MeshRenderer Glass { get; init; }

    /// <summary>To which it belongs.</summary>
    public Construction? Site { get; set; }

    protected override void OnUpdate()
    {
        bool isMissing = !Stands(Cell);
        Glass.Enabled = isMissing && Stands(Cell + Up);
        Square.Enabled = isMissing && !Glass.Enabled && (Cell.Z == Sites.Ground || Stands(Cell - Up));
    }

    private bool Stands(Vector3Int cell) => Site != null && Site.activeCoodinates.Contains(cell);
}
