namespace Quandrel.ShapeTwin;

using Quandrel.Runtime;

/// <summary>What is wanted out of the heap, and how it ended.</summary>
public sealed class ShapeTwinUI : Component
{
    public required SceneObject _objectiveList;
    public required Template<ObjectiveUI> _objectiveUITemplate;

    /// <summary>Both are only ever shown.</summary>
    public required SceneObject _levelCompleteUI, _levelFailedUI;

    public ShapeTwinEngine _engine = null!;

    private readonly List<ObjectiveUI> _objectiveUIs = [];

    public IReadOnlyList<ObjectiveUI> Objectives => _objectiveUIs;

    public void SetUpObjectiveUIs(TripleMatchLevelData level)
    {
        foreach (var objective in level.Objectives)
        {
            var counter = _objectiveUITemplate.Create(_objectiveList);
            counter.SetUp(objective.Item, objective.Count, this);
            _objectiveUIs.Add(counter);
        }
    }

    /// <summary>Three of a kind are together. What nobody wants counts for nothing.</summary>
    public void AddObjectiveItem(string itemID) => _objectiveUIs.Find(counter => counter.CanTakeItem(itemID))?.DescreseCount();

    public void RemoveObjectiveUI(ObjectiveUI counter)
    {
        _objectiveUIs.Remove(counter);
        if (_objectiveUIs.Count == 0) _engine.LevelComplete();
    }

    public void LevelComplete() => _levelCompleteUI.SetActive(true);

    public void LevelFailed() => _levelFailedUI.SetActive(true);

    public void NextLevelButton() => _engine.NextLevel();
}
