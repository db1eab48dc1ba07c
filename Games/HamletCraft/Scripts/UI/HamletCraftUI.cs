/*
 * Shows the numbers the village pushes in and passes the player's choices back to it.
 * HamletCraftEngine calls SetUp first, since the button handlers and the delayed creation of block
 * buttons use _engine. It then hides the screen, and once the stored blocks stand it fades it in
 * and asks for the buttons. Taps on erase mode or a kind of block change the display here and then
 * tell the village.
 */
namespace Quandrel.HamletCraft.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Task, purse, people, the kinds to build with, and whatever the village has to say. The village itself drives it.</summary>
public sealed partial class HamletCraftUI : UIRoot<HamletCraftUIHandle>
{
    private const float FadeSeconds = 1, ButtonPause = .1f, LateButtons = 1;
    private const int LastLevelWithEarlyButtons = 2;

    /// <summary>Triggers "Appear", "Complete", "Level Complete" and "Hide".</summary>
    public required Animator _taskAnimator;

    public required Label _taskDescription, _taskProgress, _coinCountText, _villagerCount, _nextBlockCost, _levelNumber;
    public required SliderBar _taskSlider;
    public required ClipPlayer _coinCountAnim, _notEnoughCoinsPrompt, _maxHeightPromt;
    public required SceneObject _eraseButton, _eraseModeIndicator, _createButton;

    /// <summary>All that belongs to the game.</summary>
    public required CanvasGroup _gameUICanvasGroup;

    public required Template<BlockTypeButton> _buttonBlockTemplate;
    public required SceneObject _blockButtonsContainer;

    private readonly List<BlockTypeButton> _blockButtons = [];
    private HamletCraftEngine _engine = null!;

    public void SetUp(HamletCraftEngine engine) => _engine = engine;

    /// <summary>
    /// Running fades are killed first, or they would go on changing Alpha against the new value.
    /// Taps are shut out at once, even while the fade still takes its second.
    /// </summary>
    public void HideGameUI(bool instantly)
    {
        _gameUICanvasGroup.KillTweens();
        if (instantly) _gameUICanvasGroup.Alpha = 0;
        else _gameUICanvasGroup.TweenFade(0, FadeSeconds);
        _gameUICanvasGroup.Interactable = false;
    }

    public void ShowGameUI()
    {
        _gameUICanvasGroup.KillTweens();
        _gameUICanvasGroup.TweenFade(1, FadeSeconds);
        _gameUICanvasGroup.Interactable = true;
    }

    public void SetLevelNumber(int level) => _levelNumber.Text = (level + 1).ToInvariantString();

    public void UpdateUI(int coinCount, int villagerCount, int nextBlockCost)
    {
        _coinCountText.Text = coinCount.ToInvariantString();
        _coinCountAnim.Play();
        _villagerCount.Text = villagerCount.ToInvariantString();
        _nextBlockCost.Text = nextBlockCost.ToInvariantString();
        // White while the purse covers the next block, an exact match included; red as soon as one
        // coin is missing.
        _nextBlockCost.Colour = coinCount >= nextBlockCost ? new Rgba(255, 255, 255) : new Rgba(255, 0, 0);
    }

    /// <summary>The first level has only one kind.</summary>
    public void CreateBlockButtons(int level)
    {
        if (level > 0) CreateBlockButtonsRoutine(level, DestroyToken).Forget();
    }

    /// <summary>
    /// The index serves both as place in _blockButtons and as number of the template; this holds
    /// because the buttons are created in template order from 0.
    /// </summary>
    public void ButtonSetColor(int colorIndex)
    {
        for (int i = 0; i < _blockButtons.Count; i++)
        {
            if (i == colorIndex) _blockButtons[i].Select();
            else _blockButtons[i].Unselect();
        }

        _engine.SetBlockIndex(colorIndex);
    }

    public void HideEraseButton() => _eraseButton.SetActive(false);

    public void ToggleEraseMode()
    {
        // The indicator's own active state is the only memory of the mode here. The village is
        // merely told to toggle, not which mode is meant, so both sides must start out alike and
        // each change must pass through this method.
        bool isErasing = !_eraseModeIndicator.ActiveSelf;
        _eraseModeIndicator.SetActive(isErasing);
        _createButton.SetActive(isErasing);
        _engine.ToggleEraseMode();
    }

    public void ShowNotEnoughCoinsPrompt() => _notEnoughCoinsPrompt.Play();

    public void ShowMaxHeightPrompt() => _maxHeightPromt.Play();

    public void ShowNewTask() => _taskAnimator.Trigger("Appear");

    public void UpdateTaskUI(int currentProgress, int requiredAmount, string description)
    {
        _taskDescription.Text = description;
        _taskProgress.Text = $"{currentProgress.ToInvariantString()}/{requiredAmount.ToInvariantString()}";
        // A task that requires 0 shows a full bar instead of dividing by zero. The cast keeps the
        // fraction: 1 of 4 gives .25, where whole numbers would give 0.
        _taskSlider.Value = requiredAmount == 0 ? 1 : currentProgress / (float)requiredAmount;
    }

    public void CompleteTask()
    {
        HideGameUI(instantly: false);
        _taskAnimator.Trigger("Complete");
    }

    public void CompeleteLevel()
    {
        HideGameUI(instantly: false);
        _taskAnimator.Trigger("Level Complete");
    }

    /// <summary>Ends the level at once.</summary>
    public void LevelCompleteButton()
    {
        _taskAnimator.Trigger("Hide");
        // The call returns without waiting for the village to finish the level.
        _engine.CompleteLevel().Forget();
    }

    protected override void Init() => Log.Info("Game UI Loaded");

    /// <summary>
    /// Keeps the screen open until the owner of the handle turns ShouldClose true.
    /// </summary>
    protected override async Task Idle(CancellationToken ct) => await Wait.Until(() => UIHandle.ShouldClose.CurrentValue, ct);

    protected override bool HandleAndroidBackButton() => false;

    private async Task CreateBlockButtonsRoutine(int level, CancellationToken ct)
    {
        // Levels 1 and 2 look once a second whether a first block stands, and bring the buttons
        // only then; from level 3 on a single second passes. The token ends either wait when the
        // screen is destroyed.
        if (level > LastLevelWithEarlyButtons) await Wait.Seconds(LateButtons, ct);
        else
            while (_engine.Blocks.Count == 0) await Wait.Seconds(LateButtons, ct);
        // Each level offers one kind more until the templates run out. Level 2 gives buttons 0, 1
        // and 2, and the last is marked as new; with four templates, level 9 gives all four and
        // marks none.
        for (int i = 0; i < _engine.BlockTemplates.Length && i <= level; i++)
        {
            var button = _buttonBlockTemplate.Create(_blockButtonsContainer);
            button.Setup(i, _engine.BlockTemplates[i].Inert.UIColor, this, newColor: i == level);
            _blockButtons.Add(button);
            // Buttons appear one after another, so a player may choose while later ones are still
            // to come; those start unselected and leave that choice alone.
            if (i == 0) button.Select();
            else button.Unselect();
            await Wait.Seconds(ButtonPause, ct);
        }
    }
}
