namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What the screens of the home have in common: the view of what was drawn, the fade, the drawer's place, and all that floats.</summary>
public sealed class UIManager : SingletonBehaviour<UIManager>
{
    private const float FadeOutSeconds = .1f, FadeInSeconds = 1, LiftSeconds = .2f, LowerSeconds = .6f;

    public required Template<GachaButton> gachaButtonTemplate, chestButtonTemplate;

    /// <summary>The view of what was drawn.</summary>
    public required Animator gachaAnimator;
    public required Transform gachaIconParent;
    public required Label gachaNameText, gachaDescriptionText;

    /// <summary>Whose view is open, or was last.</summary>
    public Gacha? currentCacha;
    public required InfoBubble infoBubble;

    /// <summary>Covers everything.</summary>
    public required Image fade;
    public required RotateButtons rotateButtons;

    /// <summary>Holds the drawer, and slides up with it.</summary>
    public required RectTransform bottomArea;
    public required Transform floatingButtonsParent;

    /// <summary>Something was drawn, and is still looked at.</summary>
    public bool IsSummoning { get; internal set; }

    /// <summary>Nobody asks about an item any more.</summary>
    public void CloseItem()
    {
        rotateButtons.Deactivate();
        infoBubble.Deactivate();
    }

    /// <summary>False when nothing covers the home.</summary>
    public bool CloseTop()
    {
        bool isDressing = CharacterScreen.Exists(out var dressing) && dressing.content.IsActive, isSummoning = IsSummoning;
        if (isDressing) ToggleCharacterScreen();
        else if (isSummoning) ButtonCloseGacha();
        return isDressing || isSummoning;
    }

    public void ButtonCloseGacha()
    {
        if (currentCacha != null) currentCacha.Close();
    }

    /// <summary>The dressing room hides the home's screens by itself.</summary>
    public void ToggleCharacterScreen()
    {
        if (!CharacterScreen.Exists(out var screen)) return;
        if (screen.content.IsActive) screen.Disable();
        else screen.Enable();
    }

    public void FadeInOut()
    {
        fade.KillTweens();
        fade.TweenFade(1, FadeOutSeconds).OnComplete(() => fade.TweenFade(0, FadeInSeconds));
    }

    public void LiftBottom() => SlideBottom(bottomArea.Height, LiftSeconds);

    public void LowerBottom() => SlideBottom(0, LowerSeconds);

    /// <summary>What is lower on the screen is nearer, and lies over the rest.</summary>
    public void SortFloatingButtonsByYPosition()
    {
        var buttons = floatingButtonsParent.Object.Children.OrderBy(static button => button.Transform.Position.Y).ToArray();
        foreach (var button in buttons) button.SiblingIndex = 0;
    }

    protected override void OnStarted() => infoBubble.Object.SetActive(false);

    private void SlideBottom(float y, float seconds)
    {
        bottomArea.CompleteTweens();
        bottomArea.TweenAnchored(new Vector2(bottomArea.AnchoredPosition.X, y), seconds).Ease(Ease.OutCubic);
    }
}
