namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;

/// <summary>The screen after a lost level.</summary>
public sealed class GameOverUIHandle(Func<CancellationToken, Task> showExperience, Dive dive, int ringsLeft) : UIHandle
{
    public override string AddressableKey => "PileDelve/GameOverUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>How the level was played.</summary>
    public Dive Dive { get; } = dive;

    /// <summary>Between the ball and the goal.</summary>
    public int RingsLeft { get; } = ringsLeft;

    /// <summary>Plays the experience that even a lost level brings.</summary>
    public Func<CancellationToken, Task> ShowExperience { get; } = showExperience;
}
