namespace Quandrel.GrillRush.Animations;

/// <summary>Plays when the restaurant opens.</summary>
public interface IEntranceUnlockAnimation
{
    Task Animate(CancellationToken ct);
}
