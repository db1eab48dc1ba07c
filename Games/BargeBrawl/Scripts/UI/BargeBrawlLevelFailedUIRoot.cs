/*
 * Plays the fail sound when the screen is shown and then idles until the restart button is
 * clicked.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="BargeBrawlLevelFailedUIHandle"/>
public sealed class BargeBrawlLevelFailedUIRoot : UIRoot<BargeBrawlLevelFailedUIHandle>
{
    public required Button _restartButton;
    public required SoundClip _failClip;

    protected override void Init() { }

    protected override Task Show(CancellationToken ct)
    {
        SoundsController.Play(_failClip, 1, 1, ISoundsController.Source.FX1);
        return base.Show(ct);
    }

    /// <summary>
    /// The click only completes this task, and nothing in this class loads the level again;
    /// cancelling the token ends the wait too.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _restartButton);

    protected override bool HandleAndroidBackButton() => true;
}
