namespace Quandrel.Arcade.Content;

using Quandrel.Application.Content;
using Quandrel.Arcade.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The keys over the older home and its games.</summary>
public sealed class ArcadeContent : Content
{
    private const float Key = 104, EndKey = 172;

    public override void Register() => Assets.Register("Arcade/GameUI", Keys);

    private static SceneObject Keys()
    {
        var back = Widgets.IconKey(RectTransform.At(Anchor.TopLeft, Anchor.Centre, Theme.Margin + Key / 2, -92, Key, Key), "Back", Theme.Way).Tappable();
        var again = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -Theme.Margin - Key / 2, -92, Key, Key), "Again", Theme.Way).Tappable();
        var end = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 210, 560, EndKey), "Again", Theme.Go, size: 84, icon: "Again", main: true).Tappable();
        end.Name = "Begin Again";
        end.Add(new Appearing());
        return ScreenParts.Display("GameKeys",
            new ArcadeGameUIRoot { _backButton = back.Require<Button>(), _againButton = again.Require<Button>(), _endButton = end.Require<Button>() },
            CanvasBand.Hud, back, again, end);
    }
}
