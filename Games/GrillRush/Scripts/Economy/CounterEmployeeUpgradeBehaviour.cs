namespace Quandrel.GrillRush.Economy;

using Quandrel.Runtime;
using R3;

/// <summary>Puts an employee behind a counter, for good, once its level is high enough.</summary>
public sealed class CounterEmployeeUpgradeBehaviour : Component
{
    public int _levelRequirement = 2;
    public required Template _employeeTemplate;

    /// <summary>What the next upgrade brings: somebody to work there, or more speed.</summary>
    public required SceneObject _employeeIcon, _otherUpgradeIcon;

    public required WorkForceBehaviour _workForceBehaviour;

    protected override void OnStarted() => Object.Require<UnlockeableItemBehaviour>().UnlockData.Subscribe(Show).RegisterTo(DestroyToken);

    private void Show(ItemUnlockAndLevel data)
    {
        bool isStaffed = data.Level >= _levelRequirement;
        _employeeIcon.SetActive(!isStaffed);
        _otherUpgradeIcon.SetActive(isStaffed);
        if (isStaffed && !_workForceBehaviour.HasEmployee) _workForceBehaviour.SpawnEmployee(_employeeTemplate);
    }
}
