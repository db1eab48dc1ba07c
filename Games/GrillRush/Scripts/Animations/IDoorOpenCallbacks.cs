namespace Quandrel.GrillRush.Animations;

/// <summary>Told when the player opens a door.</summary>
public interface IDoorOpenCallbacks
{
    void OnOpen();
}
