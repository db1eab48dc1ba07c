/*
 * Registers the example's scene and screen under names that the controller and the UI handle ask
 * for, so both sides must spell them alike. What is registered are functions that build the
 * objects, not the objects themselves.
 */
namespace Quandrel.ExampleGame.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.ExampleGame.UI;
using Quandrel.Runtime;

/// <summary>A scene with nothing but air, and the game's screen.</summary>
public sealed class ExampleGameContent : Runtime.Content
{
    public override void Register()
    {
        Assets.RegisterScene("ExampleGame/Empty",
            static () => [new SceneObject("Camera") { new OutputCamera() }, new SceneObject("Air") { new Mood() }]);
        Assets.Register("ExampleGame/ExampleUI", Screen);
    }

    private static SceneObject Screen()
    {
        // Labels and keys are made first because each is needed twice: as a reference in
        // ExampleUIRoot, which fills and listens to them, and as a part of the tree. Both texts
        // stay empty until its Init.
        Label frames = new("", Theme.Title(150, Theme.Way) with { Tabular = true }), starts = new("", Theme.Plain(44) with { Wrap = true });
        var log = Widgets.Key(RectTransform.Across(0, 56, 150, 60, 60), "Say hello", Theme.Go, size: 62, main: true).Tappable();
        var exit = Widgets.CloseKey().Closing();
        return ScreenParts.Screen("ExampleUI",
            new ExampleUIRoot
            {
                _logButton = log.Require<Button>(), _exitButton = exit.Require<Button>(), _frameCountText = frames, _startupCountText = starts
            },
            null,
            new SceneObject("Frames", RectTransform.At(Anchor.Top, 0, -340, 900, 190)) { frames },
            Widgets.Popup("Example", 820, 520, Theme.Way, null,
                new SceneObject("Starts", RectTransform.Across(1, -120, 140, 60, 60)) { starts }, log, exit));
    }
}
