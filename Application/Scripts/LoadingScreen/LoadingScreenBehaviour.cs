/*
 * Moves the loading screen between hidden and whole. The transitions go through Play, which takes
 * a number from Begin, ends the running tween and then animates fades, scales and the company
 * together. The newest number is in _latest, so an older transition that resumes later sees that
 * it was overtaken and leaves the screen alone. Enforce takes a number too, but sets the final
 * state directly. Enabling and disabling the object keeps the shared Cover in step.
 */
namespace Quandrel.Application.LoadingScreen;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>The loading screen itself. Every change of its state first ends the one under way.</summary>
public sealed class LoadingScreenBehaviour : Component
{
    public required Graphic _primaryBackground;
    public required CanvasGroup _primaryBackgroundCanvasGroup;
    public required Graphic _secondaryBackground;
    public required CanvasGroup _secondaryBackgroundCanvasGroup;
    public required Image _gameIcon;
    public required Label _gameNameLabel;
    public required SceneObject _loadingCircle;

    /// <summary>Those who wait with the player. They come up in front of it all, and are gone before the picture is open.</summary>
    public required RectTransform _company;
    public required CanvasGroup _canvasGroup;
    public float _backgroundFadeDuration = 0.3f;
    public float _gameIconScaleDuration = 0.3f;
    public Ease _gameIconScaleShowEase = Ease.OutBack;
    public Ease _gameIconScaleHideEase = Ease.InBack;
    public float _loadingCircleScaleDuration = 0.3f;
    public Ease _loadingCircleScaleShowEase = Ease.OutBack;
    public Ease _loadingCircleScaleHideEase = Ease.InBack;
    public required CanvasGroup _debugInfoCanvasGroup;
    public required Label _applicationNameLabel;
    public required Label _applicationVersionLabel;

    /// <summary>Below the screen.</summary>
    private const float Away = -1100;

    /// <summary>
    /// Both colours are read once in OnCreated, and Enforce puts them back.
    /// </summary>
    private Rgba _primaryBackgroundDefaultColor;
    private Rgba _secondaryBackgroundDefaultColor;
    /// <summary>
    /// The picture and name that stood on the screen when it was created; SetGame returns to them
    /// when it is given no picture.
    /// </summary>
    private (Sprite? Picture, string Name) _house;
    private Tween? _transition;
    private int _latest;
    private LoadingScreenType _look;

    /// <summary>The one to fade in.</summary>
    private CanvasGroup ShownBackground => _look == LoadingScreenType.Primary ? _primaryBackgroundCanvasGroup : _secondaryBackgroundCanvasGroup;

    public Task PlayInitialTransition(CancellationToken ct) => Play(1, _gameIconScaleShowEase, _loadingCircleScaleShowEase, ct);

    public Task PlayShowTransition(LoadingScreenType type, CancellationToken ct)
    {
        // Comes before Play, because ShownBackground follows the look and decides which background
        // is faded in.
        SetLook(type);
        Object.SetActive(true);
        return Play(1, _gameIconScaleShowEase, _loadingCircleScaleShowEase, ct);
    }

    public async Task PlayHideTransition(CancellationToken ct)
    {
        // If a new transition began during the hide, Play returns false and the object stays
        // active; switching it off then would take away a screen that has just been asked for.
        if (await Play(0, _gameIconScaleHideEase, _loadingCircleScaleHideEase, ct)) Object.SetActive(false);
    }

    /// <param name="picture">None: what stands there for the whole house.</param>
    public void SetGame(Sprite? picture, string name)
    {
        // Replaces the name as well, so a name passed without a picture is not shown.
        if (picture is null) (picture, name) = _house;
        // The name alone decides whether anything changes: the same name with another picture
        // leaves the old picture standing.
        if (_gameNameLabel.Text == name) return;
        (_gameIcon.Sprite, _gameNameLabel.Text) = (picture, name);
        // Punches the icon at its full size alone. While it is still hidden or growing, a punch
        // would work against the scale tween of the transition.
        if (_gameIcon.Transform.LocalScale == System.Numerics.Vector3.One) _gameIcon.Transform.TweenPunchScale(new(.12f), .4f);
    }

    /// <summary>There at once and whole, in the look that was shown last.</summary>
    public void Enforce()
    {
        // Has to come first: a tween left running would go on changing the values set below.
        Begin();
        Object.SetActive(true);
        _debugInfoCanvasGroup.Alpha = _canvasGroup.Alpha = ShownBackground.Alpha = 1;
        _primaryBackground.Colour = _primaryBackgroundDefaultColor;
        _secondaryBackground.Colour = _secondaryBackgroundDefaultColor;
        _gameIcon.Transform.LocalScale = _loadingCircle.Transform.LocalScale = System.Numerics.Vector3.One;
        _company.AnchoredPosition = default;
    }

    protected override void OnCreated()
    {
        SetLook(LoadingScreenType.Primary);
        _house = (_gameIcon.Sprite, _gameNameLabel.Text);
        _primaryBackgroundDefaultColor = _primaryBackground.Colour;
        _secondaryBackgroundDefaultColor = _secondaryBackground.Colour;
        // The starting point for the first transition: icon and circle grow from nothing, and the
        // company rises from below the screen.
        _gameIcon.Transform.LocalScale = _loadingCircle.Transform.LocalScale = System.Numerics.Vector3.Zero;
        _company.AnchoredPosition = new(0, Away);
        _applicationNameLabel.Text = Product.Name;
        _applicationVersionLabel.Text = Product.Version;
    }

    /// <summary>Nobody sees cameras set out behind it, so they are there when it opens.</summary>
    protected override void OnUpdate()
    {
        // During a fade the game shows through, so the cameras are cut only while the screen is
        // fully opaque.
        if (_canvasGroup.Alpha < 1) return;
        foreach (var camera in Scenes.FindAll<CameraBrain>()) camera.Cut();
    }

    /// <summary>
    /// Bound to the object being active and not to its opacity, so the cover counts as there
    /// through both fades, until a completed hide switches the object off.
    /// </summary>
    protected override void OnEnabled() => World.Current.Get<Cover>().IsThere = true;

    protected override void OnDisabled() => World.Current.Get<Cover>().IsThere = false;

    private void SetLook(LoadingScreenType type)
    {
        _look = type;
        _primaryBackground.Object.SetActive(type == LoadingScreenType.Primary);
        _secondaryBackground.Object.SetActive(type == LoadingScreenType.Secondary);
    }

    /// <summary>Fades and grows everything together; false when another transition has taken over meanwhile.</summary>
    private async Task<bool> Play(float to, Ease iconEase, Ease circleEase, CancellationToken ct)
    {
        int own = Begin();
        await Wait.NextFrame(ct);
        // Another transition may have begun during the frame just waited for. Going on would set
        // up a second sequence pulling at the same values.
        if (own != _latest) return false;
        // The target is 1 to show and 0 to hide. It serves as alpha and as scale, while the
        // company turns it into a height: 0 when shown, -1100 when hidden.
        _transition = Tweens.Sequence()
            .Join(_debugInfoCanvasGroup.TweenFade(to, _backgroundFadeDuration))
            .Join(_canvasGroup.TweenFade(to, _backgroundFadeDuration))
            .Join(ShownBackground.TweenFade(to, _backgroundFadeDuration))
            .Join(_company.TweenAnchoredY(to > 0 ? 0 : Away, _backgroundFadeDuration))
            .Join(_gameIcon.Transform.TweenScale(to, _gameIconScaleDuration).Ease(iconEase))
            .Join(_loadingCircle.Transform.TweenScale(to, _loadingCircleScaleDuration).Ease(circleEase));
        await _transition.ToTask(ct);
        // Asked again because another call may have taken over while the sequence ran;
        // PlayHideTransition relies on this answer.
        return own == _latest;
    }

    private int Begin()
    {
        // Raised before the kill, so that whatever resumes because of it already finds itself
        // overtaken. If a show holds 3 and a hide takes 4, the show compares 3 with 4 and gives
        // up.
        int own = ++_latest;
        _transition?.Kill();
        return own;
    }
}
