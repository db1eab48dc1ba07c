/*
 * Shows the current task as a widget made from a template, and replaces it when the handle's task
 * changes. A widget about to complete is left to finish first, so replacements can overlap; a
 * running number decides which of them may still create a widget.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Utils;

// The task of the game.
public sealed partial class MilestoneBarUIRoot
{
    public required Template<GameTaskBehaviour> _gameTaskBehaviourTemplate;
    public required RectTransform _gameTaskContainer;
    public required CanvasGroup _gameTaskGroup;

    private GameTaskBehaviour? _currentGameTaskBehaviour;
    private int _taskReplacements;

    private void InitTask()
    {
        Follow(UIHandle.CurrentTask, task => ReplaceTask(task, DestroyToken).Forget());
        Follow(UIHandle.IsShowingProgress, isShown =>
        {
            // Stops a fade still under way, which would pull against the new one.
            _gameTaskGroup.KillTweens();
            _gameTaskGroup.TweenFade(isShown ? 1 : 0, FADE_DURATION);
        });
    }

    /// <summary>A finished task may take its time to leave. Of several that wait for that, only the latest comes.</summary>
    private async Task ReplaceTask(Option<GameTask> currentTask, CancellationToken ct)
    {
        // If changes 5 and 6 both wait for the old widget, the counter stands at 6 afterwards: 5
        // gives up and 6 goes on.
        int replacement = ++_taskReplacements;
        var last = _currentGameTaskBehaviour;
        if (last != null)
        {
            while (last.IsAboutToComplete && !last.IsComplete) await Wait.NextFrame(ct);
            // The old widget goes even if this replacement turns out to be outdated below.
            last.Object.Destroy();
        }

        if (replacement != _taskReplacements) return;
        // An empty task creates nothing, which is how ResetTask clears the bar.
        foreach (var task in currentTask)
        {
            var widget = _gameTaskBehaviourTemplate.Create(_gameTaskContainer.Object);
            widget.Setup(task, _tweenedIconsUIRenderer, _tweenedIconsStartLocation);
            widget.PlayShowAnimation();
            _currentGameTaskBehaviour = widget;
        }
    }
}
