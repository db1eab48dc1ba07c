namespace Quandrel.Arcade.Content;

using Quandrel.Application.Content;
using Quandrel.Arcade.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A room with shelves full of toys, and the keys over the games.</summary>
public sealed class ArcadeContent : Content
{
    private const int ToysAShelf = 3;
    private const float Key = 104, ShelfWidth = 1020, ShelfHeight = 430, BoardHeight = 84, ToyWidth = 324, ToyScale = 182, EndKey = 172;

    private static readonly Rgba WallTop = 0x6E5BE0, WallBottom = 0x9E86F5, Groove = 0x4C3BB5;
    private static readonly Skin Board = new()
    {
        Top = 0xF3BC7A, Bottom = 0xE09A54, Edge = 0xA8622B, Light = new Rgba(255, 255, 255, 120), Radius = 20, Lip = 16, LightHeight = 6,
    };

    public override void Register()
    {
        Assets.Register("Arcade/ShelfUI", Shelves);
        Assets.Register("Arcade/GameUI", Keys);
    }

    private static SceneObject Shelves()
    {
        var list = Widgets.List(RectTransform.Fill(0, 0, 0, 236), out var rows, spacing: 14);
        var back = BackKey();
        var screen = ScreenParts.Screen("Arcade", new ArcadeUIRoot { _shelfTemplate = new(Shelf), _shelfParent = rows, _backButton = back.Require<Button>() },
            Widgets.Backdrop(WallTop, WallBottom, .05f),
            Widgets.Text(RectTransform.Across(1, -60, 150), "Arcade", Theme.Title(110, Theme.Video), "Title"), list, back);
        screen.Add(new CardKeys { List = list.Require<ScrollView>() });
        return screen;
    }

    private static SceneObject Shelf()
    {
        var places = new List<ArcadeToy>();
        var shelf = new SceneObject("Shelf", RectTransform.At(Anchor.Top, 0, 0, ShelfWidth, ShelfHeight))
        {
            new ArcadeShelf { _places = places },
            // what stands on the board throws its shade against the wall
            new SceneObject("Niche", RectTransform.Fill(18, BoardHeight - 10, 18, 26))
            {
                new PanelFace { Skin = new Skin { Top = Groove.Fade(.42f), Bottom = Groove.Fade(.16f), Radius = 46 }, ShadowSoftness = 0 },
            },
            new SceneObject("Board", RectTransform.Across(0, 0, BoardHeight)) { new PanelFace { Skin = Board, ShadowSoftness = 26, ShadowDrop = 20 } },
        };
        for (int i = 0; i < ToysAShelf; i++)
        {
            var toy = Toy((i - (ToysAShelf - 1) / 2f) * (ToyWidth + 10));
            places.Add(toy.Require<ArcadeToy>());
            shelf.Add(toy);
        }

        return shelf;
    }

    private static SceneObject Toy(float x)
    {
        const float foot = BoardHeight - 2;
        Button button = new();
        Label name = new("", Theme.OnColour(40, Theme.Treat));
        ModelView model = new() { Scale = ToyScale, Angles = new(-9, 22, 0) };
        return new SceneObject("Toy", RectTransform.At(Anchor.Bottom, x, 0, ToyWidth, ShelfHeight - 20))
        {
            new InvisibleGraphic(), button, new ArcadeToy { _button = button, _toy = model, _name = name },
            new SceneObject("Shade", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, foot, 220, 34))
            {
                new PanelFace { Skin = new Skin { Radius = 17 }, ShadowSoftness = 16, ShadowDrop = 0 },
            },
            new SceneObject("Model", RectTransform.At(Anchor.Bottom, 0, foot, 10, 10)) { model, new ToySway { Button = button, View = model } },
            new SceneObject("Name", RectTransform.At(Anchor.Bottom, 0, 10, ToyWidth, 60)) { name },
        }.Tappable();
    }

    private static SceneObject Keys()
    {
        var back = BackKey();
        var again = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -Theme.Margin - Key / 2, -92, Key, Key), "Again", Theme.Way).Tappable();
        var end = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 210, 560, EndKey), "Again", Theme.Go, size: 84, icon: "Again", main: true).Tappable();
        end.Name = "Begin Again";
        end.Add(new Appearing());
        return ScreenParts.Display("GameKeys",
            new ArcadeGameUIRoot { _backButton = back.Require<Button>(), _againButton = again.Require<Button>(), _endButton = end.Require<Button>() },
            CanvasBand.Hud, back, again, end);
    }

    private static SceneObject BackKey() =>
        Widgets.IconKey(RectTransform.At(Anchor.TopLeft, Anchor.Centre, Theme.Margin + Key / 2, -92, Key, Key), "Back", Theme.Way).Tappable();
}
