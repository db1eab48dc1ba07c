/*
 * Builds the dressing room: a stage for the figure, and below it a card with two lists, hats and
 * figures, and a tab for each. CharacterScreen does the work and gets the lists, the templates of
 * their tiles and the images of the tabs. The clicks lead to its methods, so they are wired only
 * once the screen exists.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The dressing room of the older games, a root of their scene: <see cref="CharacterScreen"/> opens and closes it.</summary>
public static class OlderWardrobe
{
    /// <summary>
    /// The words begin 108 + 12 = 120 above the wardrobe's top and are 84 - 12 = 72 high. They end
    /// at 192, which is the TabHeight + WordsHeight that the stage is given.
    /// </summary>
    private const float TabWidth = 300, TabHeight = 108, Hidden = 50, WordsHeight = 84;
    private const int HatColumns = 4, FigureColumns = 2;

    public static SceneObject Build()
    {
        var point = new SceneObject("Point", layer: Layers.UI);
        // Each image goes into its tab and also to the screen, along with the colour for an
        // inactive tab, so both must get the same instance.
        Image hatsImage = new() { Radius = 40 }, figuresImage = new() { Radius = 40 };
        Button hatsKey = new(), figuresKey = new();
        var hats = DressingRoom.Wardrobe("Hats", HatColumns, WardrobeTile.HatSize, out var hatTiles);
        var figures = DressingRoom.Wardrobe("Figures", FigureColumns, WardrobeTile.SkinSize, out var figureTiles);
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, -Theme.Margin, -Theme.Margin, 112, 112), "Cross", Theme.Stop);
        // The card comes after the tabs, so that it is drawn over their lower ends.
        var content = new SceneObject("Wardrobe", Canvas.NewRect())
        {
            new Canvas { SortOrder = 1 }, Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom), DressingRoom.Stage(point, TabHeight + WordsHeight),
            Words("These hats stay in the Arcade!"),
            Tab("Hats", 0, hatsKey, hatsImage), Tab("Figures", 1, figuresKey, figuresImage),
            new SceneObject("Card", DressingRoom.Between(0, DressingRoom.WardrobeTop, -60))
            {
                Looks.Card(56, 0), new InvisibleGraphic(), hats, figures
            },
            close.Clicking(),
        };
        // The screen sits on the outer object, beside the content and not in it, so it stays
        // active when the content alone is switched off.
        var screen = new CharacterScreen
        {
            propListParent = hats.Transform, characterListParent = figures.Transform, propList = hatTiles.Transform,
            characterList = figureTiles.Transform,
            characterPoint = point.Transform, propButtonTemplate = new(static () => WardrobeTile.Older(isHat: true)),
            nullPropButtonTemplate = new(WardrobeTile.OlderNoHat), characterButtonTemplate = new(static () => WardrobeTile.Older(isHat: false)),
            propButtonImage = hatsImage, characterButtonImage = figuresImage, buttonInactiveColor = Theme.WellDeep, content = content,
        };
        hatsKey.Clicked += screen.LoadPropList;
        figuresKey.Clicked += screen.LoadCharacterList;
        close.Require<Button>().Clicked += screen.Disable;
        return new("Wardrobe") { screen, content };
    }

    /// <summary>Whoever has put on a hat here looks for it in his own wardrobe.</summary>
    private static SceneObject Words(string text) => Widgets.Text(
        RectTransform.At(new(.5f, DressingRoom.WardrobeTop), Anchor.Bottom, 0, TabHeight + 12, 1000, WordsHeight - 12), text,
        Theme.Floating(54, Theme.Way));

    /// <summary>
    /// Tabs stand 300 + 16 = 316 apart: the first begins at -500, the second at -184. Each starts
    /// 50 below the wardrobe's top and is 158 high, so 108 stay in sight.
    /// </summary>
    private static SceneObject Tab(string text, int place, Button button, Image image) => new SceneObject(text, RectTransform.At(
        new(.5f, DressingRoom.WardrobeTop), Anchor.BottomLeft, -500 + place * (TabWidth + 16), -Hidden, TabWidth, TabHeight + Hidden))
    {
        // The inset of Hidden at the bottom keeps the text within the part that is in sight.
        button, image, Widgets.Text(RectTransform.Fill(16, Hidden, 16, 6), text, Theme.Plain(50)),
    }.Clicking();
}
