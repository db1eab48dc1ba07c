namespace Quandrel.Shared.MilestoneBar.GameTasks;

using System.Globalization;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>A small goal of a game, such as some levels to complete. Progress may go beyond the total.</summary>
public sealed class GameTask(string taskDescriptionFormat, int stepsProgress, int totalSteps, Option<Sprite> taskSprite)
{
    private readonly ReactiveProperty<int> _stepsProgress = new(stepsProgress);

    /// <summary>{0} stands for the progress, {1} for the total.</summary>
    public string TaskDescriptionFormat { get; } = taskDescriptionFormat;

    public int TotalSteps { get; } = totalSteps;

    public Option<Sprite> TaskSprite { get; } = taskSprite;

    /// <summary>What it pays when it is done; 0 where each level pays by itself.</summary>
    public int Coins { get; init; }

    public ReadOnlyReactiveProperty<int> StepsProgress => _stepsProgress;

    public ReadOnlyReactiveProperty<string> Description => _stepsProgress.Select(GetDescriptionForProgress).ToReadOnlyReactiveProperty("");

    public bool IsFinished => _stepsProgress.Value >= TotalSteps;

    public string GetDescriptionForProgress(int progress) =>
        string.Format(CultureInfo.InvariantCulture, TaskDescriptionFormat, progress.ToInvariantString(), TotalSteps.ToInvariantString());

    public void SetStepsProgress(int progress) => _stepsProgress.Value = progress;
}
