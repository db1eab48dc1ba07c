/*
 * Makes one tag for each racer when the screen is set up, and then leaves them standing until it
 * is cancelled.
 */
namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Gives each racer his tag.</summary>
public sealed class NameTagUIRoot : UIRoot<NameTagUIHandle>
{
    public required Template<SliderNameTag> _nameTagTemplate;
    public required RectTransform _nameTagContainer;

    /// <summary>
    /// The racers are gone through once; one who joins later gets no tag.
    /// </summary>
    protected override void Init()
    {
        foreach (var slider in UIHandle.Sliders)
            _nameTagTemplate.Create(_nameTagContainer.Object).Setup(slider, slider.IsPlayer, UIHandle.CameraController);
    }

    /// <summary>
    /// Has no end of its own: whoever opened the screen must cancel it.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
