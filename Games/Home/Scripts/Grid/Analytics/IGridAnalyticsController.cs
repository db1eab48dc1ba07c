namespace Quandrel.Home.Grid;

/// <summary>Reports the growth of the home.</summary>
public interface IGridAnalyticsController
{
    void SendGridSectionUnlocked(IGridSectionConfig config, int unlockNumber);
}
