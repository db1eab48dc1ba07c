/*
 * Shows the end of a failed race: the screen fades in while its title springs, the fail sound
 * plays, and Idle then holds it until the continue button is clicked or the token is cancelled.
 */
namespace Quandrel.SplashChute.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Says that it is over, and waits for the player.</summary>
public sealed class GameOverUIRoot : UIRoot<GameOverUIHandle>
{
    private const float FadeSeconds = 1, PunchSeconds = 0.5f;

    public required Button _continueButton;
    public required CanvasGroup _canvasGroup;
    public required Transform _titleTransform;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _failSound;

    protected override void Init() => Animate(0.5f);

    protected override Task Show(CancellationToken ct)
    {
        // Played before the base shows the screen, so the sound does not wait for that to finish.
        _soundGenerator.Play(_failSound);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton() => true;

    protected override void OnDisabled() => Transform.KillTweens();

    private void Animate(float scale)
    {
        // Both tweens start together and neither is awaited; the title is done after half a
        // second, the fade after a full one.
        _canvasGroup.TweenFade(1, FadeSeconds);
        _titleTransform.TweenPunchScale(new Vector3(scale), PunchSeconds, 1, 1);
    }
}
