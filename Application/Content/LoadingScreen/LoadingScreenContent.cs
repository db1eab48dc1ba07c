/*
 * Registers the scene "Boot", which holds one object: a loading screen on its own canvas in the
 * Cover band. Screen first makes the faces, labels and canvas groups, hands them to the
 * LoadingScreenBehaviour, and then places the same instances in the tree. The bootstrap component
 * gets that same behaviour, so both work on one screen.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.LoadingScreen;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The first thing that anybody sees, and what covers every change between two games.</summary>
public sealed class LoadingScreenContent : Content
{
    /// <summary>
    /// The icon's lower edge lies at 190 - 560 / 2 = -90 from the middle of the screen, and
    /// WaitingPair receives that as Headroom. On a canvas 1920 high this leaves the pair 960 - 90 -
    /// 330 = 540 units, enough for its full height of 520; a larger or lower icon makes it shrink.
    /// </summary>
    private const float IconSize = 560, IconHeight = 190, SpinnerSize = 84, NameWidth = 1000, NameHeight = 200, HillHeight = 560;

    public override void Register() => Assets.RegisterScene("Boot", static () => [Screen()]);

    private static SceneObject Screen()
    {
        // Four separate groups, since the screen, each background and the info lines fade on their
        // own. All start at alpha 0, so the screen stays unseen until its alpha is raised.
        CanvasGroup whole = Gone(), first = Gone(), second = Gone(), small = Gone();
        var firstFace = new BackdropFace { Top = 0x4CB8F8, Bottom = 0xB9EEFF, CatchesTouches = true };
        var secondFace = new BackdropFace { Top = 0x7C6BFF, Bottom = 0xFFD3E4, CatchesTouches = true };
        var icon = new Image { Sprite = "HomeIsland", Shadow = 0.3f };
        var title = new Label(Product.Name, Theme.Title(150, Theme.Way) with { Arch = 7 });
        var name = new Label("", Theme.Soft(34) with { Top = 0xFFFFFF, Bottom = 0xFFFFFF });
        var version = new Label("", Theme.Soft(32) with { Top = 0xFFFFFF, Bottom = 0xFFFFFF });
        var circle = new SceneObject("Circle", RectTransform.At(Anchor.Bottom, 0, 132, SpinnerSize, SpinnerSize)) { new Spinner() };
        // Kept in a variable because the behaviour and the "Company" object must share this one
        // transform.
        var company = RectTransform.Fill();
        var behaviour = new LoadingScreenBehaviour
        {
            _primaryBackground = firstFace, _primaryBackgroundCanvasGroup = first,
            _secondaryBackground = secondFace, _secondaryBackgroundCanvasGroup = second,
            _gameIcon = icon, _gameNameLabel = title, _loadingCircle = circle, _company = company, _canvasGroup = whole,
            _debugInfoCanvasGroup = small, _applicationNameLabel = name, _applicationVersionLabel = version,
        };
        // Later children lie over earlier ones, so the backgrounds come first. The secondary one
        // starts inactive.
        return new SceneObject("LoadingScreen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Cover }, whole, behaviour, new BootstrapBehaviour { _loadingScreenBehaviour = behaviour },
            new SceneObject("Primary", RectTransform.Fill()) { firstFace, first, Rays(), Hills(0x7DD65A) },
            new SceneObject("Secondary", RectTransform.Fill(), active: false) { secondFace, second, Rays(), Hills(0x5CCFA6) },
            new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, IconHeight, IconSize, IconSize))
            {
                icon, new SceneObject("Title", RectTransform.At(Anchor.Top, Anchor.Bottom, 0, 60, NameWidth, NameHeight)) { title },
            },
            circle, new SceneObject("Company", company) { new WaitingPair { Headroom = IconHeight - IconSize / 2 } },
            new SceneObject("Info", RectTransform.Across(0, 36, 100)) { small, Line(name, 46), Line(version, 0) },
        };
    }

    private static CanvasGroup Gone() => new() { Alpha = 0 };

    /// <summary>
    /// Centred at IconHeight like the icon, so that the rays spread from behind it.
    /// </summary>
    private static SceneObject Rays() => new("Rays", RectTransform.At(Anchor.Centre, 0, IconHeight, 2600, 2600))
    {
        new RaysFace { Near = new(255, 255, 255, 90) },
    };

    private static SceneObject Hills(Rgba ground) => new("Hills", RectTransform.Fill()) { new HillsFace { Height = HillHeight, Ground = ground } };

    /// <summary>
    /// Rows are 46 high: the version at 0 and the name at 46 stack without overlap and fill 92 of
    /// the 100 units of "Info".
    /// </summary>
    private static SceneObject Line(Label label, float y) => new("Line", RectTransform.Across(0, y, 46)) { label };
}
