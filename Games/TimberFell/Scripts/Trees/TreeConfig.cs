/*
 * Holds the log yields, coin price and health factor of one kind of tree in writable fields, and
 * shows them read-only through ITreeConfig.
 */
namespace Quandrel.TimberFell.Trees;

/// <summary>One authored kind of tree.</summary>
public sealed class TreeConfig : ITreeConfig
{
    public int _logsPerStateChange = 1;
    public int _logsPerKill = 3;
    public int _coinsPerLog = 1;
    public float _healthMultiplier = 1;

    public int LogsPerStateChange => _logsPerStateChange;
    public int LogsPerKill => _logsPerKill;
    public int CoinsPerLog => _coinsPerLog;
    public float HealthMultiplier => _healthMultiplier;
}
