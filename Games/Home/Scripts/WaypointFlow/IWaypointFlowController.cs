namespace Quandrel.Home.WaypointFlow;

/// <summary>Guides a new player through the first purchases.</summary>
public interface IWaypointFlowController
{
    void Setup();
}
