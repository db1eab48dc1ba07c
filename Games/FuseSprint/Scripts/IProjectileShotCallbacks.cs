namespace Quandrel.FuseSprint;

/// <summary>Hears of every shot.</summary>
public interface IProjectileShotCallbacks
{
    void OnCreated();
}
