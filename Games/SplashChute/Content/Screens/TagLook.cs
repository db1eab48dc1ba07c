namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>How the tag over a racer looks. The player's own is the largest, and whoever leads has a green one.</summary>
internal sealed class TagLook : Component
{
    private const float Own = 1.3f, PunchSeconds = .35f;

    public required PanelFace Chip { get; init; }
    public required Label Place { get; init; }
    public required Label Name { get; init; }

    private Slider? racer;
    private string shown = "";

    protected override void OnStarted() => racer = Scenes.FindAll<Slider>().Find(slider => slider.DisplayName == Name.Text);

    protected override void OnLateUpdate()
    {
        if (racer == null || Place.Text == shown) return;
        bool isFirst = shown.Length == 0;
        shown = Place.Text;
        var tone = racer.CurrentRank.CurrentValue == 1 ? Theme.Go : racer.IsPlayer ? Theme.Treat : Theme.Way;
        Chip.Skin = Chip.Skin with { Top = tone.Top, Bottom = tone.Bottom };
        if (!racer.IsPlayer) return;
        var tag = Transform.Parent!;
        tag.CompleteTweens();
        tag.LocalScale = new(Own);
        if (!isFirst) tag.TweenPunchScale(new Vector3(.3f), PunchSeconds, 2, .5f);
    }
}
