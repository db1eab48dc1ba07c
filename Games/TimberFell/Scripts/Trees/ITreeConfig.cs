namespace Quandrel.TimberFell.Trees;

/// <summary>What one kind of tree is worth, and how hard it is.</summary>
public interface ITreeConfig
{
    /// <summary>For each state of damage that a blow passes.</summary>
    int LogsPerStateChange { get; }

    int LogsPerKill { get; }
    int CoinsPerLog { get; }
    float HealthMultiplier { get; }
}
