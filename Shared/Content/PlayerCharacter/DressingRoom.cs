namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What all screens share in which somebody is chosen or dressed: a stage above, tiles below.</summary>
public static class DressingRoom
{
    /// <summary>As a share of the view: in a low one, the figure and the wardrobe both give way.</summary>
    public const float WardrobeTop = 850 / 1920f;

    private const float StageHeight = 960, FigureScale = 335;

    /// <summary>Rays, and the figure on a round platform, turned a little to its left.</summary>
    /// <param name="above">Left free above the wardrobe.</param>
    public static SceneObject Stage(SceneObject dressed, float above) =>
        new("Room", Between(WardrobeTop, 1, above))
    {
        new SceneObject("Stage", RectTransform.At(Anchor.Bottom, 0, 0, 1000, StageHeight))
        {
            new ShrinkToFit(),
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 0, 1500, 1500)) { new RaysFace() },
            new SceneObject("Floor", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 225, 0, 0))
            {
                new SceneObject("Seen From Above", angles: new(-16, 0, 0), scale: FigureScale, layer: Layers.UI)
                {
                    new SceneObject("Models", angles: new(0, 195, 0), layer: Layers.UI)
                    {
                        new SceneObject("Platform", position: new(0, -0.16f, 0), layer: Layers.UI) { Platform.Drawn() }, dressed,
                    },
                },
            },
        },
    };

    /// <summary>As wide as the view, from one share of its height to another.</summary>
    public static RectTransform Between(float low, float high, float margin)
    {
        var place = new RectTransform { AnchorMin = new(0, low), AnchorMax = new(1, high) };
        place.SetMargins(0, margin, 0, 0);
        return place;
    }

    private static readonly MeshRecipe Platform = new("Dressing Platform", 1300, () => new Shape(
        Kit.Cylinder(.78f, .1f, .04f, 40).Paint(Palette.Violet), Kit.Cylinder(.68f, .08f, .03f, 40).At(0, .08f, 0).Paint(Palette.White)).Gloss(.3f));

    /// <summary>Tiles for what is found one by one, the first for nothing; and below them how much is still to be found.</summary>
    public static SceneObject Collection(string name, int columns, float size, string label, string things, out SceneObject tiles)
    {
        var wardrobe = Wardrobe("Tiles", columns, size, out tiles);
        ((RectTransform)wardrobe.Transform).SetMargins(0, 60 + StillToFind.Height + 30, 0, 12);
        return new SceneObject(name, RectTransform.Fill()) { wardrobe, StillToFind.Build(tiles, label, things) };
    }

    /// <summary>Tiles in columns that scroll.</summary>
    public static SceneObject Wardrobe(string name, int columns, float size, out SceneObject tiles)
    {
        const float spacing = 22;
        tiles = new SceneObject("Content", RectTransform.Across(1, 0, 100))
        {
            new GridLayout
            {
                FitHeight = true, Columns = columns, CellSize = new(size, size), Spacing = new(spacing, spacing), Padding = new(Theme.Margin, 48),
            },
        };
        return new SceneObject(name, RectTransform.Fill(0, 60, 0, 12)) { new ScrollView(), new Mask { Fade = 30 }, tiles };
    }
}
