namespace Quandrel.Application.Experience;

/// <summary>How much experience each deed brings.</summary>
public interface IExperienceFaucetConfig
{
    int GridPurchase { get; }
    int ObtainNormalItem { get; }
    int ObtainRareItem { get; }
    int ObtainEpicItem { get; }
    int ObtainLegendaryItem { get; }
}
