/*
 * Shows the state of the board and passes experience back to it. Tokens made by AddXPFromWorld fly
 * to the bar, and TweenToken hands their value to the engine on arrival; the bar itself changes
 * only through UpdateXPUI. Initialize has to come first, since without an engine tokens bring
 * nothing and the premium key is not checked. Texts and panels are animated by tweens, and a
 * method that starts a new animation on them first kills the running ones.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>What lies over the board: level and experience, the lessons' line, news, and the keys that bring containers.</summary>
public sealed class VillageFuseGameUI : Component
{
    private const float FADE_SECONDS = 1, TEXT_IN_SECONDS = 1.3f, TEXT_FADE_SECONDS = 1.5f, SMALL_TEXT = .8f, TOO_DEAR = .3f;
    private const float TOKEN_JUMP = 50, TOKEN_JUMP_SECONDS = .4f, TOKEN_PAUSE = 1, TOKEN_FLIGHT_SECONDS = 1, TOKEN_SCATTER = 2;
    private const int UI_LAYER = ModelView.UiLayer;

    public required CanvasGroup _content;
    public required CanvasGroup _baseUI;
    public required RectTransform _xpReceiver;
    public required RectTransform _randomPositionRect;
    public required Template _xpTokenTemplate;
    public required Label _levelText;
    public required Label _xpCountText;
    public required ClipPlayer _xpBarAnim;
    public required SliderBar _xpSlider;
    public required Template<VillageFuseSpeechBubble> _speechBubbleTemplate;
    public required Label _tutorialText;
    public required SceneObject _levelUpNotification;
    public required SceneObject _newItemDiscoveredPromt;
    public required Label _newItemDiscoveredText;
    public required ModelView _itemParent;
    public required ModelView _houseParent;
    public Button? _premiumAddButton;
    public CanvasGroup? _premiumAddGroup;
    public required Label _outOfSpaceMessage;

    private VillageFuseEngine? _engine;
    /// <summary>
    /// True from the start of the message until just after its fade-out has begun; calls in between
    /// are ignored.
    /// </summary>
    private bool _noSpaceMessageShowing;

    public void Initialize(VillageFuseEngine engine)
    {
        _engine = engine;
        _tutorialText.Transform.LocalScale = Vector3.Zero;
        _newItemDiscoveredPromt.SetActive(false);
    }

    public void UpdateXPUI(int level, int currentXP, int levelUpRequirement)
    {
        _xpCountText.Text = $"{currentXP}/{levelUpRequirement}";
        _levelText.SetNumber(level);
        _xpSlider.Max = levelUpRequirement;
        _xpSlider.Value = currentXP;
        _xpBarAnim.Play();
    }

    public void ShowLevelUpNotification()
    {
        // Off and on again, so that a notification that is still active starts over.
        _levelUpNotification.SetActive(false);
        _levelUpNotification.SetActive(true);
    }

    /// <summary>Lets tokens fly from a place in the world to the bar, each worth one point as it arrives.</summary>
    public void AddXPFromWorld(Vector3 startPosition, int amount, float randomPositionRange, float delayBetweenCoins, float startDelay) =>
        CreateTokens(startPosition, amount, randomPositionRange, delayBetweenCoins, startDelay, DestroyToken).Forget();

    public VillageFuseSpeechBubble CreateSpeechBubble(Transform anchor)
    {
        var bubble = _speechBubbleTemplate.Create(_content.Object);
        bubble.Setup(anchor);
        return bubble;
    }

    /// <summary>
    /// Touches are switched at once, but only showing is gradual: alpha starts from 0 either way,
    /// so hiding is immediate, while a shown interface already takes touches as it fades in.
    /// </summary>
    public void ShowBaseUI(bool show)
    {
        _baseUI.Interactable = _baseUI.BlocksTouches = show;
        _baseUI.KillTweens();
        _baseUI.Alpha = 0;
        if (show) _baseUI.TweenFade(1, FADE_SECONDS);
    }

    public void SetTutorialText(string text)
    {
        // A HideTutorialText that is still running would otherwise go on fading and shrinking the
        // new line.
        KillTutorialTweens();
        _tutorialText.Text = text;
        _tutorialText.Transform.LocalScale = new(SMALL_TEXT);
        _tutorialText.Transform.TweenScale(1, TEXT_IN_SECONDS);
        _tutorialText.Alpha = 0;
        _tutorialText.TweenFade(1, TEXT_FADE_SECONDS);
    }

    public void HideTutorialText()
    {
        KillTutorialTweens();
        _tutorialText.Transform.TweenScale(SMALL_TEXT, FADE_SECONDS);
        _tutorialText.TweenFade(0, FADE_SECONDS);
    }

    public void ShowNewItemDiscoveredPrompt(VillageFuseBlock block)
    {
        // Both are cleared, because the previous discovery may have used the other one.
        _houseParent.Clear();
        _itemParent.Clear();
        bool isHouse = block.House != null;
        // Levels count from 0 in the code and from 1 for the player: a Wood block of Level 2 reads
        // "Wood lv. 3".
        _newItemDiscoveredText.Text = isHouse ? block.House!.HouseID : $"{block.ID} lv. {block.Level + 1}";
        var model = block.GetLevelVisual().Create();
        if (model.Get<VillageFuseBlockHouse>() is { } house && _engine != null)
        {
            // This copy is only for display, so it is set up to generate no coins, and it takes
            // the coordinates of the real block before SetBlockProps runs.
            house.SetUp(_engine, generateCoins: false);
            house.Coordinates = block.Coordinates;
            house.SetBlockProps();
        }

        (isHouse ? _houseParent : _itemParent).Show(model);
        model.SetLayer(UI_LAYER);
        _newItemDiscoveredPromt.SetActive(false);
        _newItemDiscoveredPromt.SetActive(true);
    }

    /// <summary>
    /// Runs at every change of the coin count. Having exactly the prize is enough. The button and
    /// its group are both optional, and without the group only the button's Interactable changes.
    /// </summary>
    public void CheckPremiumAddButton(int coinCount)
    {
        if (_premiumAddButton == null || _engine == null) return;
        _premiumAddButton.Interactable = coinCount >= _engine.PremiumContainerPrize;
        if (_premiumAddGroup != null) _premiumAddGroup.Alpha = _premiumAddButton.Interactable ? 1 : TOO_DEAR;
    }

    public void ShowOutOfSpaceMessage()
    {
        if (!_noSpaceMessageShowing) ShowOutOfSpaceMessageRoutine(DestroyToken).Forget();
    }

    /// <summary>
    /// The event is static and would keep hold of this component, so OnDisabled takes the handler
    /// off again.
    /// </summary>
    protected override void OnStarted() => GenericCoinUI.OnCoinCountChanged += CheckPremiumAddButton;

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.C)) AddXPFromWorld(Vector3.Zero, 1, 0, .05f, 0);
    }

    protected override void OnDisabled() => GenericCoinUI.OnCoinCountChanged -= CheckPremiumAddButton;

    protected override void OnDestroyed()
    {
        KillTutorialTweens();
        _baseUI.KillTweens();
        _outOfSpaceMessage.KillTweens();
        _outOfSpaceMessage.Transform.KillTweens();
    }

    private void KillTutorialTweens()
    {
        _tutorialText.Transform.KillTweens();
        _tutorialText.KillTweens();
    }

    /// <summary>
    /// Does not wait for a token to land before it sends the next, so several are in the air
    /// together. With amount 5 and delay .05 the last one starts .2 s after startDelay has passed.
    /// An amount of 0 sends none.
    /// </summary>
    private async Task CreateTokens(Vector3 from, int amount, float range, float delay, float startDelay, CancellationToken ct)
    {
        await Wait.Seconds(startDelay, ct);
        for (int i = 0; i < amount; i++)
        {
            TweenToken(from + Dice.InSphere() * range, 1, 1, ct).Forget();
            await Wait.Seconds(delay, ct);
        }
    }

    private async Task TweenToken(Vector3 startPosition, int value, float tokenScale, CancellationToken ct)
    {
        var token = (RectTransform)_xpTokenTemplate.Create(_content.Object).Transform;
        if (token.Object.GetInChildren<Label>() is { } text) text.Text = $"+{value}";
        token.LocalScale = new(tokenScale);
        token.PlaceOver(startPosition);
        // One shared rectangle serves all tokens as a means to turn a scattered world position
        // into a place on the canvas. That works because its position is read in the very next
        // statement, with no await in between where another token could move it.
        _randomPositionRect.PlaceOver(startPosition + Dice.InSphere() * TOKEN_SCATTER);
        // Jump, pause and flight take .4 + 1 + 1 = 2.4 s. The shrinking is inserted at 1.8 and
        // lasts .6, so it ends just as the token arrives; whoever changes one of the durations has
        // to move it too.
        var flight = Tweens.Sequence()
            .Append(token.TweenJump(_randomPositionRect.Position, TOKEN_JUMP * GameView.ScaleFactor, TOKEN_JUMP_SECONDS))
            .Wait(TOKEN_PAUSE)
            .Append(token.TweenMove(_xpReceiver.Position, TOKEN_FLIGHT_SECONDS).Ease(Ease.InSine))
            .Insert(1.8, token.TweenScale(.7f, .6f))
            .Ease(Ease.Linear).For(token);
        await flight.Finished(ct);
        if (_engine != null) _engine.AddXP(value);
        token.Object.Destroy();
    }

    /// <summary>
    /// Fades in for .5 s, stays until one second has passed, then fades out for another. The flag
    /// falls one frame into the fade-out, so a new call can interrupt it; this is why everything is
    /// killed and reset at the start.
    /// </summary>
    private async Task ShowOutOfSpaceMessageRoutine(CancellationToken ct)
    {
        _noSpaceMessageShowing = true;
        var (text, place) = (_outOfSpaceMessage, _outOfSpaceMessage.Transform);
        text.KillTweens();
        place.KillTweens();
        text.Object.SetActive(true);
        place.LocalScale = Vector3.One;
        // Lasts 2.5 s, longer than the roughly 2 s of the whole message, so the text is still
        // growing when it vanishes. The later KillTweens is called on the label and not on its
        // transform, to leave this one running.
        place.TweenScale(1.2f, 2.5f);
        text.Alpha = 0;
        text.TweenFade(1, .5f);
        await Wait.Seconds(1, ct);
        text.KillTweens();
        text.TweenFade(0, 1);
        await Wait.NextFrame(ct);
        _noSpaceMessageShowing = false;
    }
}
