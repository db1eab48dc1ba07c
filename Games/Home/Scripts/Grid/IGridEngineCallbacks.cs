namespace Quandrel.Home.Grid;

using Quandrel.Utils;

/// <summary>What the grid's scene side reports.</summary>
public interface IGridEngineCallbacks
{
    void OnPlayerColliderTriggerEnter(ShortGuid guid);

    void OnPlayerColliderTriggerExit(ShortGuid guid);
}
