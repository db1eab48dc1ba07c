namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Customization;

/// <summary>The dressing room: the character on a round stage, and below it a wardrobe with a tab for hats and one for skins.</summary>
public sealed class PlayerCharacterCustomizationContent : Content
{
    /// <summary>As a share of the view: in a low one, the figure and the wardrobe both give way.</summary>
    private const float WardrobeTop = 850 / 1920f;

    private const float TabWidth = 300, TabHeight = 108, StageHeight = 960, FigureScale = 335;
    private const int HatColumns = 4, SkinColumns = 2;

    public override void Register() => Assets.Register("PlayerCharacterCustomizationUI", Build);

    private static SceneObject Build()
    {
        var dressed = new SceneObject("Dressed", layer: Layers.UI);
        SceneObject hatsKey = Tab("Hats", 0), skinsKey = Tab("Skins", 1);
        var hatsTab = Wardrobe("Hats Tab", HatColumns, WardrobeTile.HatSize, out var hats);
        var skinsTab = Wardrobe("Skins Tab", SkinColumns, WardrobeTile.SkinSize, out var skins);
        var namePlace = RectTransform.At(new(0.5f, WardrobeTop), Anchor.Bottom, 0, TabHeight + 26, 900, 84);
        var name = Widgets.Text(namePlace, "No hat selected", Theme.Floating(58, Theme.Way), "Hat Name");
        var noHat = WardrobeTile.NoHat(name.Require<Label>());
        hats.Add(noHat);
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, -Theme.Margin, -Theme.Margin, 112, 112), "Cross", Theme.Stop).Closing();
        return ScreenParts.Screen("PlayerCharacterCustomizationUI", new PlayerCharacterCustomizationUIRoot
        {
            _closeButton = close.Require<Button>(),
            _hatsTabButton = hatsKey.Require<Button>(),
            _skinsTabButton = skinsKey.Require<Button>(),
            _tabButtonDeselectedColor = Theme.WellDeep,
            _hatsTab = (RectTransform)hatsTab.Transform,
            _hatsButtonContainer = (RectTransform)hats.Transform,
            _hatsButtonTemplate = new(WardrobeTile.Hat),
            _removeHatButton = noHat.Require<RemoveHatButton>(),
            _hatName = name.Require<Label>(),
            _skinsTab = (RectTransform)skinsTab.Transform,
            _skinsButtonContainer = (RectTransform)skins.Transform,
            _skinButtonTemplate = new(WardrobeTile.Skin),
            _characterPalette = CharacterSkins.All(),
            _characterContainer = dressed.Transform,
            _equipAnimationTweenTarget = dressed.Transform,
        },
            Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom),
            Stage(dressed),
            name, hatsKey, skinsKey,
            new SceneObject("Wardrobe", Between(0, WardrobeTop, -60)) { Looks.Card(56, 0), new InvisibleGraphic(), hatsTab, skinsTab },
            close);
    }

    /// <summary>Rays, and the figure on a round platform, turned a little to its left.</summary>
    private static SceneObject Stage(SceneObject dressed) =>
        new("Room", Between(WardrobeTop, 1, TabHeight))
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
    private static RectTransform Between(float low, float high, float margin)
    {
        var place = new RectTransform { AnchorMin = new(0, low), AnchorMax = new(1, high) };
        place.SetMargins(0, margin, 0, 0);
        return place;
    }

    private static readonly MeshRecipe Platform = new("Dressing Platform", 1300, () => new Shape(
        Kit.Cylinder(.78f, .1f, .04f, 40).Paint(Palette.Violet), Kit.Cylinder(.68f, .08f, .03f, 40).At(0, .08f, 0).Paint(Palette.White)).Gloss(.3f));

    private static SceneObject Tab(string text, int place)
    {
        const float hidden = 50;        // behind the card, so that only the upper corners are round
        float left = Theme.Margin + place * (TabWidth + 16);
        return new SceneObject(text, RectTransform.At(new(0, WardrobeTop), Anchor.BottomLeft, left, -hidden, TabWidth, TabHeight + hidden))
        {
            new Button(), new Image { Radius = 40 }, Widgets.Text(RectTransform.Fill(16, hidden, 16, 6), text, Theme.Plain(50)),
        }.Tappable();
    }

    private static SceneObject Wardrobe(string name, int columns, float size, out SceneObject tiles)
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
