namespace Quandrel.GrillRush.Animations;

/// <summary>Plays when the thing on its object was bought.</summary>
public interface IUnlockableItemAnimation
{
    Task Animate(CancellationToken ct);
}
