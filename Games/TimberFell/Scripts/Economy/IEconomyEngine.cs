namespace Quandrel.TimberFell.Economy;

/// <summary>The scene side of the economy.</summary>
public interface IEconomyEngine
{
    IEconomyConfig EconomyConfig { get; }
}
