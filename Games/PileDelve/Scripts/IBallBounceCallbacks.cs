namespace Quandrel.PileDelve;

/// <summary>Hears of the ball's bounces.</summary>
public interface IBallBounceCallbacks
{
    void OnBounce();
}
