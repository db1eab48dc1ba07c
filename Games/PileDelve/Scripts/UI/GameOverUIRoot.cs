namespace Quandrel.PileDelve.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Offers another attempt.</summary>
public sealed class GameOverUIRoot : UIRoot<GameOverUIHandle>
{
    private const string BoostHint = "Fall far in one go to catch fire.\nFire breaks dark wedges!";
    private const float FadeSeconds = 0.25f;

    /// <summary>A near miss.</summary>
    private const int FewRings = 12;

    public required Button _restartButton;
    public required CanvasGroup _buttonCanvasGroup;
    public required Label _hintText;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _failSound;

    protected override void Init() => _hintText.Text = UIHandle switch
    {
        { RingsLeft: 1 } => "So close!\nJust one more ring!",
        { RingsLeft: <= FewRings } => $"So close!\nOnly {UIHandle.RingsLeft} more rings!",
        { HasBoosted: false } => BoostHint,
        _ => $"Fire burns out: let go in time!\n{UIHandle.RingsLeft} rings to go.",
    };

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_failSound);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        await Button.NextClick(ct, _restartButton);
        _restartButton.Interactable = false;
        _buttonCanvasGroup.TweenFade(0, FadeSeconds);
        await UIHandle.ShowExperience(ct);
    }

    protected override bool HandleAndroidBackButton() => true;
}
