/*
 * Keeps a label on the screen above a racer and writes his rank on it. Setup fills in the name,
 * subscribes to the rank and starts a loop that calls Follow once a frame until the tag is
 * destroyed. Follow moves the tag and, at intervals, fades it by the racer's distance from the
 * camera. OnCreated has to run before Setup, because the first Follow already needs the
 * RectTransform.
 */
namespace Quandrel.SplashChute.UI;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using R3;

/// <summary>Name and place over a racer's head. Those who are far away lose theirs.</summary>
public sealed class SliderNameTag : Component
{
    private const float FadeSeconds = 0.5f;

    public required CanvasGroup _canvasGroup;
    public required Label _placementText, _playerNameText;

    /// <summary>From the camera.</summary>
    public float _fadeDistance = 30;

    /// <summary>Seconds between two looks at the distance.</summary>
    public float _fadeCheckInterval = 1;

    public Vector3 _offset = new(0, 1, 0);

    /// <summary>The same for the player's own tag, which is not to hide whom he chases.</summary>
    public Vector3 _ownOffset = new(0, 1, 0);

    private RectTransform _rectTransform = null!;
    /// <summary>
    /// So far back that the first Follow passes the interval check and settles the fade without
    /// waiting.
    /// </summary>
    private DateTime _lastFadeTime = DateTime.MinValue;

    public void Setup(Slider slider, bool isPlayer, ICameraController cameraController)
    {
        _playerNameText.Text = slider.DisplayName;
        if (isPlayer) _offset = _ownOffset;
        UpdateNameTagPosition(slider, isPlayer, cameraController, DestroyToken).Forget();
        slider.CurrentRank.Subscribe(OnRankChanged).RegisterTo(DestroyToken);
    }

    public static string Placement(int rank) => rank.ToInvariantString() + rank switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" };

    public void FadeIn() => Fade(1);

    public void FadeOut() => Fade(0);

    protected override void OnCreated() => _rectTransform = (RectTransform)Transform;

    protected override void OnDestroyed() => _canvasGroup.KillTweens();

    private void Fade(float alpha)
    {
        // A fade that is still running would pull the alpha towards its own end while the new one
        // pulls the other way.
        _canvasGroup.KillTweens();
        _canvasGroup.TweenFade(alpha, FadeSeconds);
    }

    private void OnRankChanged(int rank) => _placementText.Text = Placement(rank);

    private async Task UpdateNameTagPosition(Slider slider, bool isPlayer, ICameraController cameraController, CancellationToken ct)
    {
        while (true)
        {
            foreach (var camera in cameraController.EngineCamera) Follow(slider, isPlayer, camera);
            await Wait.EndOfFrame(ct);
        }
    }

    private void Follow(Slider slider, bool isPlayer, OutputCamera camera)
    {
        var place = slider.CharacterWorldPosition;
        var seen = camera.WorldToScreen(place + _offset);
        // A point behind the camera has no depth above 0 but would still get a place on the
        // screen. The loop runs on while the tag is off, so it returns by itself.
        Object.SetActive(seen.Z > 0);
        // Turns screen pixels into canvas units: at a scale factor of 2, pixel 400 becomes 200.
        _rectTransform.AnchoredPosition = new Vector2(seen.X, seen.Y) / GameView.ScaleFactor;
        if (isPlayer || (Clock.UtcNow - _lastFadeTime).TotalSeconds <= _fadeCheckInterval) return;
        if (Vector3.Distance(place, camera.Transform.Position) > _fadeDistance) FadeOut();
        else FadeIn();
        _lastFadeTime = Clock.UtcNow;
    }
}
