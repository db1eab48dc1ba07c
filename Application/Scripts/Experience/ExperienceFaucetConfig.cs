/*
 * Holds the authored experience amounts in public fields and offers them read-only through the
 * interface.
 */
namespace Quandrel.Application.Experience;

/// <inheritdoc cref="IExperienceFaucetConfig"/>
public sealed class ExperienceFaucetConfig : IExperienceFaucetConfig
{
    /// <summary>
    /// An amount left unset is 0 and so brings no experience.
    /// </summary>
    public int _gridPurchase;
    public int _obtainingNormalItem;
    public int _obtainingRareItem;
    public int _obtainingEpicItem;
    public int _obtainingLegendaryItem;

    public int GridPurchase => _gridPurchase;
    public int ObtainNormalItem => _obtainingNormalItem;
    public int ObtainRareItem => _obtainingRareItem;
    public int ObtainEpicItem => _obtainingEpicItem;
    public int ObtainLegendaryItem => _obtainingLegendaryItem;
}
