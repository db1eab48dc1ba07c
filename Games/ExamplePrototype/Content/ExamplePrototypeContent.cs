/*
 * Registers configs and scenes of two prototypes that share one builder. Build puts together the
 * jewel, camera, island and screen, and differs only in the treasure, the UI component and whether
 * there are end screens. The keys made in Screen call back into Build's lambda, which either ends
 * the level at once or shows the end first.
 */
namespace Quandrel.ExamplePrototype.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Both prototypes: their scenes, and the configs by which the host finds them.</summary>
public sealed class ExamplePrototypeContent : Runtime.Content
{
    private static readonly Island Land = new("Example Island", 3, 3.4f);

    public override void Register()
    {
        // The scene names here must be spelled like those registered below.
        Assets.Register("ExamplePrototype/Config",
            static () => new PrototypeConfig { _gameId = "exampleprototype", _levelSceneNames = ["ExamplePrototype/Gem", "ExamplePrototype/Star"] },
            PrototypeConfig.LABEL);
        // The UI and its label are made inside the lambda, so each build of the scene has its own.
        Assets.RegisterScene("ExamplePrototype/Gem",
            static () => Build(Treasure.Gem, new ExamplePrototypeUI { _levelInfoText = Info() }, hasEnds: false));
        Assets.RegisterScene("ExamplePrototype/Star",
            static () => Build(Treasure.StarShape, new ExamplePrototypeUI { _levelInfoText = Info() }, hasEnds: false));

        // One scene serves for more than one level: the playthrough goes on to level 2 with Heart
        // alone.
        Assets.Register("ExamplePrototype2/Config",
            static () => new PrototypeConfig { _gameId = "exampleprototype2", _levelSceneNames = ["ExamplePrototype2/Heart"] },
            PrototypeConfig.LABEL);
        Assets.RegisterScene(
            "ExamplePrototype2/Heart",
            static () => Build(Treasure.Heart, new ExamplePrototype2.ExamplePrototypeUI { _levelInfoText = Info() }, hasEnds: true));
    }

    /// <param name="hasEnds">Shows the end of a level first, and leaves the rest to its keys.</param>
    private static IEnumerable<SceneObject> Build(MeshRecipe thing, ExamplePrototypeUI ui, bool hasEnds)
    {
        // As this is an iterator, nothing is built before the result is enumerated, and one
        // enumerated twice would build everything again.
        var jewel = new SceneObject("Jewel", position: new(0, .9f, 0), scale: 1.6f) { thing.Drawn(), new SimpleMovement { _movementAmount = 1.9f } };
        yield return jewel;
        yield return new SceneObject("Shade", position: new(0, 0, 0)) { new ContactShade { Radius = .9f } };
        yield return SceneCamera.Build(SceneCamera.Follow(new SceneObject("Middle").Transform, pitch: 24, heading: -12, distance: 19,
            aim: new(0, .9f, 0)));
        yield return new SceneObject("Air") { new Mood() };
        foreach (var part in Land.Build()) yield return part;
        // Keeps the plants off the jewel in the middle: (1, .4) is about 1.08 away and refused,
        // (1, .5) about 1.12 and allowed.
        foreach (var plant in Land.Growth(5, 70, static (x, z) => new Vector2(x, z).Length() > 1.1f)) yield return plant;

        // Both are made before the screen because its lambda refers to them; they enter the scene
        // only if hasEnds is set.
        SceneObject won = EndScreens.Won(EndKeys.WonLevel), lost = EndScreens.Lost(EndKeys.LostLevel);
        yield return Screen(ui, completed =>
        {
            // Without ends the host is told at once. With them the level is not over yet when the
            // screen appears: what follows is up to the end screen's keys.
            if (!hasEnds) ui.EndLevel(completed);
            else (completed ? won : lost).Require<EndScreen>().Show(ui._levelInfoText.Text);
        });
        if (!hasEnds) yield break;
        yield return won;
        yield return lost;
    }

    private static Label Info() => new("", Theme.Floating(72, Theme.Way));

    /// <summary>
    /// Lose and Win go through the given action, while Leave goes straight to the UI component and
    /// shows no end screen. The label placed here is the one that the UI writes to.
    /// </summary>
    private static SceneObject Screen(ExamplePrototypeUI ui, Action<bool> end) => new("ExamplePrototypeUI", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Hud }, ui,
        new SceneObject("Info", RectTransform.At(Anchor.Top, 0, -200, 900, 220)) { ui._levelInfoText },
        Widgets.Key(RectTransform.At(Anchor.Bottom, -230, 290, 430, 150), "Lose", Theme.Stop, () => end(false), 62).Clicking(),
        Widgets.Key(RectTransform.At(Anchor.Bottom, 230, 290, 430, 150), "Win", Theme.Go, () => end(true), 62).Clicking(),
        Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 110, 890, 130), "Leave", Theme.Way, ui.ReturnToSelection, 54).Clicking(),
    };
}
