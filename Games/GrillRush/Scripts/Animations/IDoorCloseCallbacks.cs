namespace Quandrel.GrillRush.Animations;

/// <summary>Told when the player has left a door.</summary>
public interface IDoorCloseCallbacks
{
    void OnClose();
}
