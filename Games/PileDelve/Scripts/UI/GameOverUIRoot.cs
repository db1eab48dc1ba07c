/*
 * Fills in the texts from the handle in Init, plays the fail sound as the screen appears, and in
 * Idle waits for the restart click. Idle ends only when the experience has been shown.
 */
namespace Quandrel.PileDelve.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Says how near the goal was and what went wrong. Then it offers another attempt.</summary>
public sealed class GameOverUIRoot : UIRoot<GameOverUIHandle>
{
    private const float FadeSeconds = 0.25f;

    /// <summary>A near miss.</summary>
    private const int FewRings = 5;

    public required Button _restartButton;
    public required CanvasGroup _buttonCanvasGroup;
    public required Label _titleText, _distanceText, _hintText;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _failSound;

    protected override void Init()
    {
        int rings = UIHandle.RingsLeft;
        // Five rings left still count as close, six do not.
        _titleText.Text = rings <= FewRings ? "So close!" : "Oh no!";
        _distanceText.Text = rings == 1 ? "Just one more ring!" : $"{rings} rings to go!";
        _hintText.Text = UIHandle.Dive.IsBurntOut
            ? "Spikes! Your fire had gone out.\nLet go when it flickers!"
            : "Spikes! You held on too long.\nOnly fire breaks them.";
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_failSound);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        await Button.NextClick(ct, _restartButton);
        // Locked before the wait below, so that a second click does nothing while the experience
        // plays.
        _restartButton.Interactable = false;
        // Not awaited: the button fades while the experience is already showing.
        _buttonCanvasGroup.TweenFade(0, FadeSeconds);
        await UIHandle.ShowExperience(ct);
    }

    /// <summary>
    /// Returns true without acting, so restart remains the way on from Idle.
    /// </summary>
    protected override bool HandleAndroidBackButton() => true;
}
