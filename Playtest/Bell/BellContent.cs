namespace Quandrel.Playtest;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The bell's one screen.</summary>
public sealed class BellContent : Content
{
    public override void Register() => Assets.Register(BellUIHandle.KEY, static () =>
    {
        var bell = Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 120, 620, 620), "Bell");
        var ring = new Button();
        bell.Add(ring);
        var count = Widgets.Text(RectTransform.At(Anchor.Centre, 0, -330, 900, 130), "", Theme.Floating(96, Theme.Treat), "Count");
        var leave = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 120, 460, 170), "Leave", Theme.Way);
        var root = new BellUIRoot { _bell = ring, _leave = leave.Require<Button>(), _count = count.Require<Label>() };
        return ScreenParts.Screen("Bell", root, Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom), bell.Tappable(), count, leave.Tappable());
    });
}
