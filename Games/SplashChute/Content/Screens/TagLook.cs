namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>
/// How the tag over a racer looks. The player's own is the largest, and lies below his ring while he slides, or it would hide whom he chases. Whoever
/// leads has a green one.
/// </summary>
internal sealed class TagLook : Component
{
    private const float Own = 1.3f, OverHead = 2.9f, OverWater = 2.2f, PunchSeconds = .35f;

    /// <summary>From the middle of his ring, as we see it: his tag lies right below. Its number hangs out on the left.</summary>
    private const float RingHigh = .5f, UnderRing = 1.55f, NumberWide = .28f;

    public required PanelFace Chip { get; init; }
    public required Label Place { get; init; }
    public required Label Name { get; init; }

    private Slider? racer;
    private string shown = "";

    protected override void OnStarted() => racer = Scenes.FindAll<Slider>().Find(slider => slider.DisplayName == Name.Text);

    protected override void OnLateUpdate()
    {
        if (racer == null) return;
        if (racer.IsPlayer) KeepSightClear(racer);
        if (Place.Text == shown) return;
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

    private void KeepSightClear(Slider player)
    {
        var camera = OutputCamera.Main;
        Transform.Parent!.Object.Require<SliderNameTag>()._offset = !player.IsSliding || camera == null
            ? new(0, player.IsFinishing ? OverWater : OverHead, 0)
            : player._character.Up * RingHigh - camera.Transform.Up * UnderRing + camera.Transform.Right * NumberWide;
    }
}
