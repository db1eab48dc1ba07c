namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.UI;

/// <summary>The screen after a run that ended in a crash.</summary>
/// <param name="showExperience">Shows the experience that even a loss brings.</param>
public sealed class GameOverUIHandle(Func<CancellationToken, Task> showExperience) : UIHandle
{
    public override string AddressableKey => "FuseSprint/GameOverUI";

    public override bool IsBlockingLowerUI => true;

    public Func<CancellationToken, Task> ShowExperience { get; } = showExperience;
}
