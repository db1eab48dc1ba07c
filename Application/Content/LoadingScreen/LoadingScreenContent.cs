namespace Quandrel.Application.Content;

using Quandrel.Application.LoadingScreen;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The first thing that anybody sees, and what covers every change between two games.</summary>
public sealed class LoadingScreenContent : Content
{
    private const float IconSize = 460, SpinnerSize = 130;

    public override void Register() => Assets.RegisterScene("Boot", static () => [Screen()]);

    private static SceneObject Screen()
    {
        var (whole, first, second, small) = (
            new CanvasGroup { Alpha = 0 }, new CanvasGroup { Alpha = 0 }, new CanvasGroup { Alpha = 0 }, new CanvasGroup { Alpha = 0 });
        var brief = new Image { CatchesTouches = true };
        var firstFace = new BackdropFace { Top = 0x4CB8F8, Bottom = 0xB9EEFF, CatchesTouches = true };
        var secondFace = new BackdropFace { Top = Theme.ShopTop, Bottom = Theme.ShopBottom, CatchesTouches = true };
        var icon = new Image { Sprite = "HomeIsland", Shadow = 0.3f };
        var name = new Label("", Theme.Soft(34) with { Top = 0xFFFFFF, Bottom = 0xFFFFFF });
        var version = new Label("", Theme.Soft(32) with { Top = 0xFFFFFF, Bottom = 0xFFFFFF });
        var circle = new SceneObject("Circle", RectTransform.At(Anchor.Centre, 0, -430, SpinnerSize, SpinnerSize)) { new Spinner() };
        var behaviour = new LoadingScreenBehaviour
        {
            _primaryBackground = firstFace, _primaryBackgroundCanvasGroup = first,
            _secondaryBackground = secondFace, _secondaryBackgroundCanvasGroup = second, _briefBackground = brief,
            _gameIcon = icon, _loadingCircle = circle, _canvasGroup = whole,
            _debugInfoCanvasGroup = small, _applicationNameLabel = name, _applicationVersionLabel = version,
            _backgroundFadeDuration = 0.2f,
        };
        return new SceneObject("LoadingScreen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Cover }, whole, behaviour, new BootstrapBehaviour { _loadingScreenBehaviour = behaviour },
            new SceneObject("Primary", RectTransform.Fill()) { firstFace, first, new SceneObject("Hills", RectTransform.Fill()) { new HillsFace() } },
            new SceneObject("Secondary", RectTransform.Fill(), active: false) { secondFace, second },
            new SceneObject("Brief", RectTransform.Fill(), active: false) { brief },
            new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, 130, IconSize, IconSize))
            {
                icon, Widgets.Text(RectTransform.At(Anchor.Centre, 0, -340, 1000, 220), Product.Name, Theme.Title(150, Theme.Way), "Title"),
            },
            circle,
            new SceneObject("Info", RectTransform.Across(0, 36, 100)) { small, Line(name, 46), Line(version, 0) },
        };
    }

    private static SceneObject Line(Label label, float y) => new("Line", RectTransform.Across(0, y, 46)) { label };
}
