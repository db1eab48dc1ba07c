namespace Quandrel.TimberFell.SaveState;

/// <summary>The logs of one tree that lie on the ground.</summary>
public interface ITimberFellSpawnedLogsSaveState
{
    int TreeTypeIndex { get; }

    int Amount { get; }
}
