/*
 * Leads through the tasks of a level. SetNewTask takes the task at _taskIndex or, when none is
 * left, ends the level; CheckTaskProgress counts afresh from the blocks and villagers;
 * CompleteTask celebrates, moves the index on and returns to SetNewTask. _phase guards this
 * circle, since progress is counted only while playing. Each count also looks for a tutorial step
 * that fits the task and its progress, and the step in force limits what a tap may do.
 */
namespace Quandrel.HamletCraft;

using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>What is to be built, the help for new players, and the end of the level.</summary>
public sealed partial class HamletCraftEngine
{
    private const float Celebration = 3, TwistToLearn = 30;
    /// <summary>
    /// Both count from 0: the lesson in turning comes with the third task of the second level.
    /// </summary>
    private const int LevelOfTwist = 1, TaskOfTwist = 2;

    private HamletCraftLevelData.Task _currentTask;
    /// <summary>
    /// The default value means that no step is in force and building is free.
    /// </summary>
    private HamletCraftLevelData.FtueStep _ftueStep;
    private int _taskIndex, _taskProgress;
    private bool _rotateTutorialStarted;
    private Routine? _ftueCursor;

    /// <summary>Who leaves while a task is celebrated has done it.</summary>
    public int CurentTask => _phase == Phase.Celebrating ? _taskIndex + 1 : _taskIndex;

    /// <summary>Celebrates the finished village, and hands over to whoever runs the game.</summary>
    public async Task CompleteLevel()
    {
        // Set before the events, because coins and requests for farms are refused from this phase
        // on.
        _phase = Phase.Complete;
        LevelComplete?.Invoke();
        _ui.HideGameUI(instantly: false);
        _levelEndAnimation.Play();
        // Comes after LevelComplete, whose listener still needs the old level number; this one
        // raises it.
        GoToNextLevel?.Invoke();
        await Wait.NextFrame(DestroyToken);
    }

    private void SetNewTask()
    {
        int count = _currentLevel.Tasks.Length;
        // With 3 of 4 tasks done this is .75; a level without tasks counts as full.
        _levelProgress.Value = count == 0 ? 1 : Math.Min(_taskIndex / (float)count, 1);
        if (_taskIndex < count)
        {
            _currentTask = _currentLevel.Tasks[_taskIndex];
            _ui.ShowNewTask();
            // What already stands may fulfil the new task, which is then celebrated at once.
            CheckTaskProgress();
        }
        else if (_phase != Phase.Complete) CompleteLevel().Forget();
    }

    private void CheckTaskProgress()
    {
        // Keeps a task from being completed twice; what changes during a celebration is counted
        // when the next task is set.
        if (_phase != Phase.Playing) return;
        string amount = _currentTask.Amount.ToString(System.Globalization.CultureInfo.InvariantCulture);
        (_taskProgress, string text) = _currentTask.Type switch
        {
            HamletCraftLevelData.TaskType.Villagers => (_characters.Count, "House " + amount + " Villagers"),
            HamletCraftLevelData.TaskType.Buildings => (Count(static block => block.Coordinates.Y > 0), "Build " + amount + " building blocks"),
            HamletCraftLevelData.TaskType.Land => (Count(static block => block.Coordinates.Y == 0), "Create " + amount + " pieces of land"),
            HamletCraftLevelData.TaskType.BuildingHeight =>
                (Blocks.Count == 0 ? 0 : Blocks.Max(static block => block.Coordinates.Y), "Build " + amount + " units tall building"),
            HamletCraftLevelData.TaskType.FarmCount =>
                (Count(static block => block.Coordinates.Y == 0 && block.MyFarm != null), "Have " + amount + " Fields"),
            _ => (0, ""),
        };
        _ui.UpdateTaskUI(_taskProgress, _currentTask.Amount, text);
        if (_taskProgress >= _currentTask.Amount) CompleteTask(DestroyToken).Forget();
        // CompleteTask has run only up to its wait by now, so steps are still matched against the
        // finished task's index.
        CheckFtueStep();
    }

    private int Count(Predicate<Block> isCounted)
    {
        int count = 0;
        foreach (var block in Blocks)
            if (isCounted(block)) count++;
        return count;
    }

    private async Task CompleteTask(CancellationToken ct)
    {
        _phase = Phase.Celebrating;
        TaskComplete?.Invoke(_taskIndex, _currentTask.Type);
        _ui.CompleteTask();
        await Wait.Seconds(Celebration, ct);
        _taskIndex++;
        _ui.ShowGameUI();
        // Must precede SetNewTask, which counts nothing outside Playing. A phase that changed
        // during the wait is left alone.
        if (_phase == Phase.Celebrating) _phase = Phase.Playing;
        SetNewTask();
    }

    private void CheckFtueStep()
    {
        // Progress must match exactly, so a step for 2 ends at 3. All steps are tried, and if
        // several fit, the last one taken wins.
        bool isInForce = false;
        if (!_hideTutorial && _hasLookedAround)
            foreach (var step in _currentLevel.FtueSteps)
                if (step.TaskIndex == _taskIndex && step.TaskProgress == _taskProgress) isInForce |= TakeStep(step);
        if (!isInForce)
        {
            _ftueCursor?.Stop();
            _ui.HideWaitForCoinsPrompt();
            _ftueIndicator.SetActive(false);
            _ftueStep = default;
        }

        if (_levelIndex != LevelOfTwist || _taskIndex != TaskOfTwist || _rotateTutorialStarted) return;
        _rotateTutorialStarted = true;
        RotateTutorial(DestroyToken).Forget();
    }

    private bool TakeStep(HamletCraftLevelData.FtueStep step)
    {
        Log.Info($"FTUE: Task: {_taskIndex} progress: {_taskProgress}");
        if (step.PlaceIndicatorOnHighestBuilding)
        {
            // The search starts at the origin and needs a greater height, so with nothing but land
            // the indicator goes to (0, 1, 0). Of equally tall buildings the one built first is
            // kept.
            Vector3Int highest = default;
            foreach (var block in Blocks)
                if (block.Coordinates.Y > highest.Y) highest = block.Coordinates;
            step = step with { IndicatorCoordinates = highest + BlockDirection.Above.ToVector3Int() };
        }

        if (GetBlock(step.IndicatorCoordinates) != null)
        {
            Log.Info("Alredy build on ftue coordinates!");
            return false;
        }

        // no tap reaches it
        if (step.IndicatorCoordinates.Y > 0 && GetBlock(step.IndicatorCoordinates + BlockDirection.Below.ToVector3Int()) == null) return false;
        // Stored before the routine starts, because the routine reads its coordinates from here.
        _ftueStep = step;
        (_ftueCursor ??= new(this)).Start(CheckForCoinsAndShowFtueCursor);
        return true;
    }

    private async Task CheckForCoinsAndShowFtueCursor(CancellationToken ct)
    {
        _ftueIndicator.SetActive(false);
        if (!CanPay())
        {
            _ui.ShowWaitForCoinsPrompt();
            await Wait.Until(CanPay, ct);
        }

        _ui.HideWaitForCoinsPrompt();
        _ftueIndicator.Transform.Position = _grid.CentreOf(_ftueStep.IndicatorCoordinates);
        _ftueIndicator.SetActive(true);
    }

    private async Task RotateTutorial(CancellationToken ct)
    {
        _ui.ShowRotateTutorial();
        // Turns are added with their sign, so turning back undoes progress: 20 and then -10 leaves
        // 10. The end of the level also ends the lesson.
        for (float total = 0; MathF.Abs(total) < TwistToLearn && _phase != Phase.Complete; total += Gestures.Twist) await Wait.NextFrame(ct);
        _ui.HideRotateTutorial();
    }
}
