namespace Quandrel.TimberFell.Economy;

using Quandrel.Runtime;

/// <summary>Brings the prices along with the scene.</summary>
public sealed class EconomyEngine : Component, IEconomyEngine
{
    public required EconomyConfig _economyConfig;

    public IEconomyConfig EconomyConfig => _economyConfig;
}
