/*
 * Builds the tiles of the wardrobe as trees of objects, each ending in the component that handles
 * its choice. Parts makes what they share: the key with its ground already inside, and a loose
 * mark for "chosen". Each builder then puts a model stand or an icon on the ground, and adds the
 * mark if its button component switches one. The order of adding matters, since later children lie
 * over earlier ones.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Customization;

/// <summary>The buttons of the wardrobe: a paper key with a tinted ground, on which a model stands.</summary>
internal static class WardrobeTile
{
    /// <summary>
    /// The sides of the square grid cells too, so a change here also changes how many columns fit
    /// the view.
    /// </summary>
    public const float HatSize = 233, SkinSize = 489;

    private const float Border = 14, Mark = 74;
    private static readonly Rgba Plain = 0xDCEBFF, Chosen = 0xC9F2A8;

    /// <summary>
    /// Serves as a template: the container for the model is handed over empty, and the badge and
    /// the mark start switched off, all for CharacterHatButton to use.
    /// </summary>
    public static SceneObject Hat()
    {
        var (key, ground, mark) = Parts("Hat", HatSize);
        var badge = new SceneObject("New", RectTransform.At(Anchor.TopLeft, Anchor.Centre, 26, -26, 62, 62), active: false)
        {
            Looks.Badge(Theme.Stop, 62), Widgets.Text(RectTransform.Fill(2, 4, 2, 2), "!", Theme.OnColour(46, Theme.Stop)),
        };
        // At 1.05 of the tile the stand is about 245 wide on a tile of 233, so a broad hat may
        // reach a little over the edge.
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, -HatSize * 0.1f, HatSize * 1.05f, HatSize * 1.05f), out var models);
        ground.Add(stand);
        key.Add(badge);
        key.Add(mark);
        key.Add(new CharacterHatButton
        {
            _hatContainer = models, _button = key.Require<Button>(), _notificationSceneObject = badge,
            _selectedGraphic = mark, _background = ground.Require<Graphic>(), _defaultColor = Plain, _selectedColor = Chosen,
        });
        return key;
    }

    /// <summary>
    /// The label belongs to the screen, not to the tile; RemoveHatButton gets it along with the
    /// tile's own parts.
    /// </summary>
    public static SceneObject NoHat(Label name)
    {
        var (key, ground, mark) = Parts("No Hat", HatSize);
        // The skin's name doubles as the icon's name, and is read once, while the tile is built.
        ground.Add(Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 16, 140, 140), PlayerSkin.Current.Name));
        ground.Add(Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 6, HatSize - 2 * Border, 40), "Just the cap", Theme.Plain(30), "Own Cap"));
        key.Add(mark);
        key.Add(new RemoveHatButton
        {
            Button = key.Require<Button>(), _noHatLabel = name,
            _selectedGraphic = mark, _background = ground.Require<Graphic>(), _defaultColor = Plain, _selectedColor = Chosen,
        });
        return key;
    }

    public static SceneObject Skin()
    {
        var (key, ground, mark) = Parts("Skin", SkinSize);
        key.SetLayer(Layers.UI);
        // The same 195 degrees by which the dressing room turns its models, so a skin faces alike
        // on its tile and on the stage.
        ground.Add(ModelStand.Create(RectTransform.At(Anchor.Centre, 0, -SkinSize * 0.06f, SkinSize, SkinSize), out var models, heading: 195));
        key.Add(mark);
        key.Add(new CharacterSkinButton
        {
            skinContainer = models, button = key.Require<Button>(),
            _selectedGraphic = mark, _background = ground.Require<Graphic>(), _defaultColor = Plain, _selectedColor = Chosen,
        });
        return key;
    }

    /// <summary>A tile of the older games' wardrobe.</summary>
    public static SceneObject Older(bool isHat)
    {
        float size = isHat ? HatSize : SkinSize;
        // The mark is dropped here and never joins the tree, for InventoryButton is given none to
        // switch.
        var (key, ground, _) = Parts(isHat ? "Hat" : "Figure", size);
        ground.Add(ModelStand.Create(RectTransform.At(Anchor.Centre, 0, -size * 0.06f, size, size), out var models, heading: 195));
        // The model's parent sits inside the stand, so the half unit for hats lifts whatever is
        // put there without moving the stand.
        var place = new SceneObject("Model", isHat ? new Vector3(0, 0.5f, 0) : default);      // hats are measured from the middle of a head
        models.Object.Add(place);
        key.Add(new InventoryButton { modelParent = place.Transform });
        return key;
    }

    public static SceneObject OlderNoHat()
    {
        var (key, ground, _) = Parts("No Hat", HatSize);
        ground.Add(Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 104, 104), "Cross", shadow: 0));
        key.Add(new InventoryButton { prop = true, index = -1 });
        return key;
    }

    /// <summary>
    /// The mark comes back without a parent, so that a caller can add it after the model and have
    /// it on top, or leave it out.
    /// </summary>
    private static (SceneObject Key, SceneObject Ground, SceneObject Mark) Parts(string name, float size)
    {
        // The lower margin is larger by the key's lip, which keeps the ground on the flat part of
        // the key.
        var ground = new SceneObject("Ground", RectTransform.Fill(Border, Border + Theme.Lip, Border, Border))
        {
            new Image { Radius = size * 0.13f, Colour = Plain },
        };
        // Its centre lies 28 in from the corner and half its width is 37, so it juts out by 9. The
        // badge for new hats has the opposite corner, and both can show at once.
        var mark = new SceneObject("Chosen", RectTransform.At(Anchor.TopRight, Anchor.Centre, -28, -28, Mark, Mark), active: false)
        {
            Looks.Badge(Theme.Go, Mark),
            new SceneObject("Tick", RectTransform.At(Anchor.Centre, 0, 0, 52, 52)) { new Image { Sprite = "Tick", SignLine = Theme.Go.Line } },
        };
        var key = new SceneObject(name, RectTransform.At(Anchor.Centre, 0, 0, size, size))
        {
            new Button(), new KeyFace { Tone = Theme.Paper, Radius = size * 0.18f, Shines = false }, ground,
        }.Tappable();
        return (key, ground, mark);
    }
}
