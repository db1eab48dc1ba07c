namespace Quandrel.MunchSwell.Level;

/// <summary>What the arena tells of its boss.</summary>
public interface IBossAnimationCallBacks
{
    void OnGroundSlam();
}
