namespace Quandrel.GameSelection.UI;

using Quandrel.Application.UI;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>One button that ends the level as lost and leads back to the selection.</summary>
public sealed class TopMenuUiRoot : UIRoot<TopMenuUIHandle>
{
    public required Button _backButton;

    /// <summary>A level that is over already keeps its outcome: the loading screen is on its way.</summary>
    public void BackButtonClicked()
    {
        var level = PrototypeMainBehaviour.Instance;
        if (!level.HasEnded) level.EndLevel(completed: false, returnToGameSelection: true);
    }

    protected override void Init() => _backButton.Clicked += BackButtonClicked;

    protected override Task Idle(CancellationToken ct) => Wait.Until(() => UIHandle.Close, ct);

    /// <summary>The key does what a finger on the button would do, and nothing where something covers it.</summary>
    protected override bool HandleAndroidBackButton()
    {
        if (!Input.Reaches(_backButton.Object, ((RectTransform)_backButton.Transform).ScreenRect.Centre)) return false;
        _backButton.Click();
        return true;
    }
}
