namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A card that announces a game: its banner and a line of text.</summary>
public sealed record GameRow(SceneObject Root, Image Banner, Label Title)
{
    private const float Height = 170, BannerSize = 150;

    public static GameRow Build(float width, string title, string tag = "")
    {
        var banner = new Image { Sprite = "Games", Shadow = 0.3f };
        var label = new Label(title, Theme.Plain(58, TextAlign.Left));
        var root = new SceneObject("Game", RectTransform.At(Anchor.Centre, 0, 0, width, Height))
        {
            Looks.Card(48),
            new SceneObject("Banner", RectTransform.At(Anchor.Left, 26, 4, BannerSize, BannerSize)) { banner },
            new SceneObject("Title", RectTransform.Fill(BannerSize + 52, 20, 30, 14)) { label },
        };
        if (tag.Length > 0) root.Add(Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -116, -4, 216, 66), tag, Theme.Stop, 5));
        return new(root, banner, label);
    }
}
