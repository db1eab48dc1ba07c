namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>Hears of what shots have done.</summary>
public interface IProjectileHitCallbacks
{
    /// <param name="shooter">Whose shot it was.</param>
    void OnKilledBlock(Block block, Transform shooter);
}
