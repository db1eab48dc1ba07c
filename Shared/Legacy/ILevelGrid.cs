namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>What is stored of a level.</summary>
public interface ILevelGrid
{
    /// <summary>Of all its cells, in their order.</summary>
    IEnumerable<Vector3Int> Coordinates { get; }
}
