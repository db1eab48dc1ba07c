namespace Quandrel.PileDelve.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Offers another attempt.</summary>
public sealed class GameOverUIRoot : UIRoot<GameOverUIHandle>
{
    private const float FadeSeconds = 0.25f;

    public required Button _restartButton;
    public required CanvasGroup _buttonCanvasGroup;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _failSound;

    protected override void Init() { }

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
