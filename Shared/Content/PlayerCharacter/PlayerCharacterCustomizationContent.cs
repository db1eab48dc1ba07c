/*
 * Builds the screen for choosing a hat or a skin, and registers the builder under the screen's
 * asset name. Build makes the stage, tabs, tiles and labels first, because
 * PlayerCharacterCustomizationUIRoot takes references to their components; then it lists the same
 * objects as children of the screen. The tile for no hat is made here, while those for hats and
 * skins reach the root as templates.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Hats;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Customization;

/// <summary>The dressing room: the character on a round stage, and below it a wardrobe with a tab for hats and one for skins.</summary>
public sealed class PlayerCharacterCustomizationContent : Content
{
    private const float TabWidth = 300, TabHeight = 108;
    /// <summary>
    /// With gaps of 22, four hats of 233 take 998 and two skins of 489 take 1000, so both tabs are
    /// about equally wide.
    /// </summary>
    private const int HatColumns = 4, SkinColumns = 2;

    public override void Register() => Assets.Register("PlayerCharacterCustomizationUI", Build);

    private static SceneObject Build()
    {
        var dressed = new SceneObject("Dressed", layer: Layers.UI);
        SceneObject hatsKey = Tab("Hats", 0), skinsKey = Tab("Heroes", 1);
        var hatsTab = DressingRoom.Collection("Hats Tab", HatColumns, WardrobeTile.HatSize, HatsController.HAT_CONFIG_KEY, "hats", out var hats);
        var skinsTab = DressingRoom.Wardrobe("Skins Tab", SkinColumns, WardrobeTile.SkinSize, out var skins);
        var namePlace = RectTransform.At(new(0.5f, DressingRoom.WardrobeTop), Anchor.Bottom, 0, TabHeight + 26, 900, 84);
        var name = Widgets.Text(namePlace, "No hat selected", Theme.Floating(58, Theme.Way), "Hat Name");
        var noHat = WardrobeTile.NoHat(name.Require<Label>());
        // Has to go in before any hat: the grid shows it first, and StillToFind takes one tile off
        // its count for it.
        hats.Add(noHat);
        var stage = DressingRoom.Stage(dressed, TabHeight);
        // Both parts are looked up by name, so "Stage" and "Chosen" must stay as DressingRoom and
        // WardrobeTile call them. The bubble shows just while that mark is switched on.
        stage.Find("Stage")!.Add(OwnCap.Build(noHat.Find("Chosen")!));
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
            stage,
            name, hatsKey, skinsKey,
            new SceneObject("Wardrobe", DressingRoom.Between(0, DressingRoom.WardrobeTop, -60))
            {
                Looks.Card(56, 0), new InvisibleGraphic(), hatsTab, skinsTab,
            },
            close);
    }

    /// <summary>
    /// The key is 158 high but starts 50 below the wardrobe's upper edge, which leaves 108 in
    /// sight; the text keeps the same 50 free beneath it to stay in the visible part. The second
    /// tab starts 316 to the right of the first.
    /// </summary>
    private static SceneObject Tab(string text, int place)
    {
        const float hidden = 50;        // behind the card, so that only the upper corners are round
        float left = Theme.Margin + place * (TabWidth + 16);
        return new SceneObject(
            text, RectTransform.At(new(0, DressingRoom.WardrobeTop), Anchor.BottomLeft, left, -hidden, TabWidth, TabHeight + hidden))
        {
            new Button(), new Image { Radius = 40 }, Widgets.Text(RectTransform.Fill(16, hidden, 16, 6), text, Theme.Plain(50)),
        }.Tappable();
    }
}
