/*
 * Switches a boost key between open and taken. Both public calls go through Show, so the icons and
 * the button always change together. Initialize opens the key again, so it has to come before
 * SetComplete.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>A boost for the next attempt, paid with a token.</summary>
public sealed class BoostTokenBoostMenuButton : Component
{
    public required MenuBoostType _boostType;
    public required Button _button;
    public required SceneObject _completedIcon, _boostTokenIcon;

    public MenuBoostType BoostType => _boostType;
    public Button Button => _button;

    public void Initialize() => Show(isComplete: false);

    public void SetComplete() => Show(isComplete: true);

    private void Show(bool isComplete)
    {
        _completedIcon.SetActive(isComplete);
        _boostTokenIcon.SetActive(!isComplete);
        _button.Interactable = !isComplete;
    }
}
