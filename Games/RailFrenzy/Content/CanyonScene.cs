/*
 * Puts together the whole railway game: sky and light, distant towers, the drop indicator,
 * counters, prompts, the end screen, the first board and the train. Build makes the parts, ties
 * them to one GameManager and hands them out one after another. Labels, clips and screens are
 * created here and given to the manager, so that what it changes is what the player sees. Whether
 * the run is over is read from the end screen alone, through IsOnItsWay, and everything that
 * should vanish then asks that one function.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>A railway over table mountains at dusk.</summary>
public static class CanyonScene
{
    private const float Lens = 42, Row = -46, BesideKey = 190, BelowPurse = -124, HandSize = .6f;

    /// <summary>Lies over the pure green and red of where a block may and may not go: they would outshine everything at dusk.</summary>
    private static readonly Rgba Earthen = Palette.WoodLight.Fade(.5f);

    /// <summary>
    /// These towers become children of the view, which the manager gets as cameraParent, so they
    /// keep their distance while the boards pass by.
    /// </summary>
    private static readonly (float X, float Y, float Z, float Size)[] Far =
        [(3.4f, -2.6f, -23, 3.6f), (11, -.4f, -23, 4.6f), (-12.5f, -.2f, -26, 4.6f), (-6.6f, -3.6f, -29, 3.6f)];

    /// <summary>
    /// Key times run from 0 to 1 whatever the clip's length. Cheer and Card both begin and end at
    /// size 0, so nothing is left on the screen between two showings.
    /// </summary>
    private static readonly Clip
        Intro = new("Intro", 3),
        Pops = new Clip("Complete", 1.5f).Scale("Cheer", [(0, 0), (.004f, .9f), (.1f, 1.15f), (.18f, 1), (.97f, 1), (.975f, 0), (1, 0)]),
        Shows = new Clip("Prompt", 2.4f).Scale("Card", [(0, 0), (.1f, 1.12f), (.18f, 1), (.97f, 1), (1, 0)]);

    /// <summary>
    /// Runs only as far as its caller asks for objects. The manager is wired up after the view and
    /// the overlay have been handed out, so a caller that stops early gets a scene without a game.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var view = new SceneObject("View", position: Vector3.UnitZ);
        var intro = new ClipPlayer(Intro);
        view.Add(intro);
        var (camera, engine) = (new OutputCamera { FieldOfView = Lens }, Trains.BuildEngine(out var cab));
        foreach (var (x, y, z, size) in Far)
        {
            var tower = new SceneObject("Tower", new Vector3(x, y, z), new(0, x * 20, 0)) { BoardGround.Tower.Airy() };
            tower.Transform.LocalScale = new(size, 1.4f, size);
            view.Add(tower);
        }

        yield return view;
        yield return new SceneObject("Air")
        {
            new Mood
            {
                SunHeading = 180, SunAside = 64, SunHeight = 33, Clouding = 0, Sun = new Vector3(1.10f, .78f, .52f) * .86f,
                SkyLight = new Vector3(.86f, .74f, 1.22f) * .54f,
                GroundLight = new Vector3(1.20f, .80f, .78f) * .46f, SkyTop = 0x4A3DB0, SkyHorizon = 0xFF9E9A, SkyBottom = 0x9A62CC, Horizon = .80f,
                GlowAt = new(.56f, .87f), GlowSize = .16f,
                GlowStrength = 1, FogFrom = 21, FogTo = 52, FogMost = .86f, ShadowReach = 8,
            },
        };

        // Kept in a variable because the manager needs this very renderer, besides the object
        // around it.
        var mark = Play.ZoneFill.Airy();
        mark.Material.Cover = Earthen;
        // Waits out of sight until it is needed. The line lies .01 above the fill, so that the two
        // do not flicker through each other.
        var place = new SceneObject("Drop Indicator", position: GameManager.OutOfSight)
        {
            new SceneObject("Fill", new Vector3(0, .15f, 0), default, .5f) { mark },
            new SceneObject("Line", new Vector3(0, .16f, 0), default, .5f) { Play.Zone.Airy(Palette.White) },
        };
        yield return Ambience.Of(SoundBook.Night);
        yield return place;
        yield return OlderPurse.Build();
        var coins = PrototypeScreens.Coins();
        yield return coins;

        // Assigned further down, once the end screen exists. The function below captures the
        // variable and not its value, so the counters can be given it already; until then it
        // answers that the run goes on.
        SceneObject? end = null;
        bool IsOnItsWay() => end == null || !end.ActiveSelf;
        // Created ahead of the screens because each is needed twice: in the place where it is
        // shown and in the manager.
        Label level = new("1", Theme.Plain(42)), guests = new("0", Theme.Plain(42)), delivered = new("", Theme.Soft(36)),
            earned = new("", Theme.Plain(84)), gems = new("", Theme.Floating(84, Theme.Video));
        var cheer = new ClipPlayer(Pops);
        var prompt = Prompt(delivered, earned);
        yield return new SceneObject("Overlay", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, cheer, prompt,
            new SceneObject("Counters", RectTransform.Fill())
            {
                Counter("LevelStar", Anchor.TopLeft, BesideKey, level), Counter("Racer3", Anchor.Top, BesideKey / 2, guests),
                new ShownWhile(IsOnItsWay),
            },
            new SceneObject("Cheer", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -206, 1000, 200))
            {
                new Label("Full steam!", Theme.Title(98, Theme.Treat)),
            },
        };
        cheer.Show(Pops, 0);

        var earnings = new SceneObject("Gems", RectTransform.At(Anchor.Top, 0, -510, 420, 100))
        {
            Widgets.Icon(RectTransform.At(Anchor.Left, 70, 0, 104, 104), OlderPurse.Amber),
            new SceneObject("Text", RectTransform.Fill(150, 0, 30, 0)) { gems },
            Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -2, 800, 56), "10 coins make 1 for the Night Garden", Theme.Floating(36, Theme.Video)),
        };
        var lost = EndScreens.Lost(new() { Again = static () => ArcadeVisit.Current.BeginAgain(), Leave = static () => ArcadeVisit.Current.Leave() },
            "End of the line!");
        // From here on IsOnItsWay follows the end screen: false while that is active, and true
        // again when it is hidden.
        end = lost;
        lost.Add(earnings);
        var head = (RectTransform)lost.Find("Head")!.Transform;
        // Moves the heading in height only and keeps its horizontal place.
        head.AnchoredPosition = head.AnchoredPosition with { Y = BelowPurse };
        // Found by its name, so renaming the counter of the play coins would break the scene here.
        coins.Find(PrototypeScreens.PlayCoin + " Counter")!.Add(new ShownWhile(IsOnItsWay));

        // The first board comes from the same method that the manager gets as its template, so
        // later boards are made alike.
        var grid = BuildGrid();
        var first = grid.Require<CellGrid>();
        // Receives the objects built above, so it has to come after them. The train sets out at
        // .35, half of its later .7.
        var manager = new GameManager
        {
            train = engine, trainCarTemplate = Trains.Car, gridTemplate = new(BuildGrid), grids = [first], levels = ["Canyon", GameManager.GENERATED],
            cameraParent = view.Transform,
            dropIndicator = place, dropIndicatorRenderer = mark, introAnim = intro, levelCompleteAnim = cheer, characterPoint = cab, trainSpeed = .7f,
            startSpeed = .35f, autoDisplace = true,
            levelCount = level, passengerCount = guests, StationPassangers = delivered, StationEarnings = earned, gameOverGems = gems,
            StationPrompt = prompt, gameOverPopup = lost.Require<EndScreen>(),
            earnedGemsUI = earnings,
        };
        (engine.gm, engine.grid) = (manager, first);
        // As long as cars push, the way can still be mended: the picture stays at the gap, and touches reach the board.
        lost.About(() => manager.stuck ? []
            : Manager.instance!.characterVisuals is var driver && driver.IsAlive() ? [engine.Object, driver.Object] : [engine.Object]);
        // One end screen serves both a train that is stuck and one that is lost for good, so its
        // shade is set anew at each stop: off while the gap can still be mended, on otherwise.
        manager.Happened += (what, _) =>
        {
            if (what == GameManager.Happening.Stopped) lost.Find("Shade")!.SetActive(!manager.stuck);
        };
        yield return new SceneObject("Camera") { camera, new RideView { Manager = manager, Camera = camera } };
        yield return new SceneObject("GameManager") { manager, new PurseAtTheEnd(IsOnItsWay) };
        yield return grid;
        yield return engine.Object;
        var (source, notes) = (new SoundSource(), new SoundSource());
        // Starts out of sight at .6 of its size; the feel gets its transform as the hint to point
        // with.
        var hand = PointingHand.Build();
        (hand.Transform.Position, hand.Transform.LocalScale) = (GameManager.OutOfSight, new(HandSize));
        yield return hand;
        var feel = new RailFeel { Manager = manager, Source = source, Notes = notes, Hint = hand.Transform };
        yield return new SceneObject("Feel") { source, notes, feel, new NextGap { Manager = manager } };
        // Asked again and again instead of once, so the line goes as soon as the player is no
        // longer new or the run ends.
        yield return HintLine.While(() => feel.IsNew && IsOnItsWay() ? "Drag the track into the gap!" : "");
        // The manager and the counters already refer to this screen, but only here does it join
        // the scene.
        yield return lost;
    }

    /// <summary>
    /// Seven columns by nine rows. Nine is also the depth for which BoardGround makes its table, so
    /// that one stays unstretched here.
    /// </summary>
    private static SceneObject BuildGrid()
    {
        var grid = new CellGrid { gridSize = new(7, 9), blockTypes = Ground.Blocks, featureBlocks = Ground.Features };
        return new("Grid") { grid, new BoardGround { Grid = grid } };
    }

    /// <summary>
    /// Swaps the counter's own label for the given one, which the manager also holds, so that new
    /// amounts appear without anyone searching for the label.
    /// </summary>
    private static SceneObject Counter(string icon, Vector2 anchor, float x, Label amount)
    {
        var counter = Widgets.Counter(RectTransform.At(anchor, x, Row, 210, 0), icon, "");
        var old = counter.Find("Amount")!;
        old.Get<Label>()!.Remove();
        old.Add(amount);
        return counter;
    }

    /// <summary>
    /// Begins inactive. Its player starts by itself, so switching the prompt on is enough to let
    /// the card pop up and shrink away again within 2.4 seconds.
    /// </summary>
    private static SceneObject Prompt(Label delivered, Label earned)
    {
        var show = new ClipPlayer(Shows) { PlaysAtOnce = true };
        return new("Prompt", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -250, 470, 166), active: false)
        {
            show, new SceneObject("Card", RectTransform.Fill())
            {
                Looks.Card(), new SceneObject("Delivered", RectTransform.At(Anchor.Top, 0, -12, 450, 56)) { delivered },
                Widgets.Icon(RectTransform.At(Anchor.Bottom, -64, 16, 84, 84), PrototypeScreens.PlayCoin),
                new SceneObject("Earned", RectTransform.At(Anchor.Bottom, 60, 14, 200, 88)) { earned },
            },
        };
    }
}
