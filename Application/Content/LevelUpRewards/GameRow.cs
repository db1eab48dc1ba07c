/*
 * Builds the card that presents a game, and returns it with the image and labels that the owner
 * fills in later. Build() leaves Tag null when it gets no tag text, so only a caller who passes
 * one may rely on it.
 */
namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A postcard that announces a game: its banner in a landscape, and a line of text.</summary>
public sealed record GameRow(SceneObject Root, Image Banner, Label Title, Label? Tag = null)
{
    /// <summary>
    /// The landscape lies 12 inside the card, so its corners get the radius 48 - 12 = 36 and run
    /// parallel to the card's.
    /// </summary>
    private const float Height = 210, Frame = 12, Radius = 48, Lip = 10, BannerSize = 196;

    public static GameRow Build(float width, string title, string tag = "")
    {
        var banner = new Image { Sprite = "Games", Shadow = 0.3f };
        var label = new Label(title, Theme.Title(84, Theme.Way));
        var root = new SceneObject("Game", RectTransform.At(Anchor.Centre, 0, 0, width, Height))
        {
            Looks.Card(Radius, Lip),
            new SceneObject("Landscape", RectTransform.Fill(Frame, Frame + Lip, Frame, Frame)) { new DioramaFace { Radius = Radius - Frame } },
            new SceneObject("Banner", RectTransform.At(Anchor.Left, 40, 12, BannerSize, BannerSize)) { banner },
            new SceneObject("Title", RectTransform.Fill(BannerSize + 60, 34, 50, 24)) { label },
        };
        if (tag.Length == 0) return new(root, banner, label);
        // Pinned by its centre to the upper right corner, so the tag sticks out over the card's
        // edge.
        var note = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -130, -6, 236, 74), tag, Theme.Stop, 5);
        root.Add(note);
        return new(root, banner, label, note.GetInChildren<Label>());
    }
}
