namespace Quandrel.FuseSprint;

/// <summary>Hears of what shots have done.</summary>
public interface IProjectileHitCallbacks
{
    void OnKilledBlock(Block block);
}
