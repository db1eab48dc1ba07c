namespace Quandrel.TimberFell.SaveState;

using Quandrel.Utils;

/// <summary>A tree that was hit.</summary>
public interface ITimberFellTreeSaveState
{
    int TreeId { get; }

    /// <summary>0 or less: it has fallen.</summary>
    float RemainingHealth { get; }

    Option<ITimberFellSpawnedLogsSaveState> Logs { get; }
}
