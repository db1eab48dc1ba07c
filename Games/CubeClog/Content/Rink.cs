/*
 * Assembles the whole scene of the cube game: camera, air, waiting places, the two stops for cars,
 * the engine with its grid and pathfinder, sounds, hints, counters and scenery. Build is an
 * iterator, so its steps run in order while the caller enumerates, and the same tray, engine and
 * walkers are handed to several components. Advice and Counts make the texts; RinkFeel later fills
 * the counters and switches the end text, while Advice picks its line from the engine, the tray
 * and the hand.
 */
namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>A crowd on the ice among little lamps, the platform where some of them wait, and the rails home.</summary>
public static class Rink
{
    /// <summary>
    /// WinterEvening lays its rails at Street and NextLane and its platform by Queue, so cars,
    /// waiting places and scenery move together when these change.
    /// </summary>
    internal const float Street = -3.45f, NextLane = -5.7f, Queue = -.95f;

    private const float Height = 50, Distance = 27.6f, Lens = 34;

    /// <summary>Enough for all who may stand before the passengers of the first car. Each lies before a column of the ice.</summary>
    private const int Places = 8;

    /// <summary>So long it is said that all places are taken, so often, and how long that somebody found none.</summary>
    private const float FullSeconds = 3.5f, MissedSeconds = 1.2f;
    private const int Reminders = 2;

    private static readonly MeshRecipe Ice = new("Rink Ice", 600, static () => Kit.Box(8.5f, .10f, 8.3f, .04f, 1, 1).Paint(0x6DBBEB).Gloss(.6f));

    /// <summary>Painted on the ice, and all the more to be seen the emptier it is: a star of snow, and the lines of skates.</summary>
    private static readonly MeshRecipe Painting = new("Rink Painting", 3500, static () =>
    {
        const float arm = 2.5f;
        var star = new Shape();
        for (int i = 0; i < 6; i++)
        {
            // The sheet is centred, so a shift by half its length makes the arm begin at the
            // middle of the star; only then is it turned, by 60 degrees more for each of the six.
            // The twigs follow the same order: turned by 52 degrees about their root, moved out
            // along the arm, then turned with it.
            star.Add(Kit.Sheet(.22f, arm, 1, 1).At(0, 0, arm / 2).TurnY(i * 60));
            foreach (var (at, length) in ((float, float)[])[(1.05f, .7f), (1.75f, .5f)])
                foreach (int side in FigureParts.Sides)
                    star.Add(Kit.Sheet(.17f, length, 1, 1).At(0, 0, length / 2).TurnY(side * 52).At(0, 0, at).TurnY(i * 60));
        }

        star.Paint(0xDDF4FF);
        // Flat rings from radius to radius + wide, thus 3.1 to 3.24 and 3.45 to 3.51.
        foreach (var (radius, wide, colour) in ((float, float, Rgba)[])[(3.1f, .14f, 0xFF7C86), (3.45f, .06f, 0xBFE6FA)])
            star.Add(Kit.Lathe([(radius + wide, 0, 0), (radius, 0, 0)], 72, null, 1).Paint(colour));
        return star;
    });

    /// <summary>Little lamps along one of its sides.</summary>
    private static readonly MeshRecipe Bulbs = new("Rink Bulbs", 2200, static () =>
    {
        var bulbs = new Shape();
        for (int i = -5; i <= 5; i++) bulbs.Add(Kit.Ball(.10f, 2).At(i * .76f, .50f, 0).Paint(0xFFD777).Glow(1));
        return bulbs;
    });

    private static readonly ParticleStyle Flakes = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White], Size = .09f, SizeSpread = .5f, Speed = .9f, Spread = 30, Radius = 7, Gravity = .12f,
        Rate = 5, Life = 7, Spin = 0, Glow = .7f,
    };

    public static IEnumerable<SceneObject> Build()
    {
        // The camera is moved back along its own line of sight from (0, 0, 1.2), so that point
        // stays in the middle of the picture when Height or Distance changes. At 50 degrees and
        // 27.6 away it stands about 21.1 high, at z -16.5.
        var rotation = Angles3.ToRotation(Height, 0, 0);
        yield return new SceneObject("Camera", new Vector3(0, 0, 1.2f) - Vector3.Transform(Vector3.UnitZ, rotation) * Distance, new(Height, 0, 0))
        {
            new OutputCamera { FieldOfView = Lens },
        };
        yield return Ambience.Of(SoundBook.Breeze);
        yield return new SceneObject("Air")
        {
            WinterEvening.Mood(),
            new SceneObject("Flakes", position: new(0, 8, 3), angles: new(180, 0, 0)) { new Particles { Style = Flakes, IsEmitting = true } },
        };

        // Each LastPlace holds this same array, though its later entries are still null when the
        // first place is yielded. The loop has to be enumerated to its end before an update runs,
        // or the count of free places would meet a null.
        var tray = new Cell[Places];
        for (int i = 0; i < Places; i++)
        {
            tray[i] = new();
            var mat = CubeFolk.Mat.Airy();
            yield return new SceneObject("Waiting Place", new Vector3(i - (Places - 1) / 2f, .03f, Queue))
            {
                tray[i], new SceneObject("Mat", scale: 1.05f) { mat, new LastPlace { Tray = tray, Mat = mat } }
            };
        }

        SceneObject stop = new("Stop", position: new(.35f, 0, Street)), next = new("Next Stop", position: new(-.25f, 0, NextLane));
        yield return stop;
        yield return next;
        var grid = new CellGrid();
        var engine = new CubeClogEngine
        {
            _cellTemplate = new(static () => new("Cell") { new Cell() }), _blockTemplate = CubePeople.Person, _vehicleTemplate = CubePeople.Car,
            _grid = grid, _trayCells = tray, _characterMoveSpeed = .14f,
            _currentVehicleSlot = stop.Transform, _nextVehicleSlot = next.Transform,
        };
        // Set after the initializer, as engine and pathfinder refer to each other.
        engine._pathfinder = new() { engine = engine };
        var hint = PointingHand.Build(taps: true);
        // Comes before RinkFeel, which requires the labels and the end text.
        yield return Counts(out var home, out var gone, out var end);
        var (source, notes) = (new SoundSource(), new SoundSource());
        var walkers = new Walkers { Engine = engine };
        yield return new SceneObject("Walkers") { walkers };
        var feel = new RinkFeel
        {
            Engine = engine, Walkers = walkers, Source = source, Notes = notes, Hint = hint, Tray = tray, Home = home, Gone = gone, End = end,
        };
        yield return new SceneObject("Feel") { source, notes, feel };
        yield return Advice(engine, tray, hint);
        yield return new SceneObject("Crowd") { engine, grid, engine._pathfinder };
        yield return WayHome.Build(engine, walkers, feel);
        yield return hint;
        foreach (var thing in Ground()) yield return thing;
        foreach (var thing in WinterEvening.Build()) yield return thing;
    }

    /// <summary>Why somebody was lost, why nobody else should be tapped, and at first what all this is about.</summary>
    private static SceneObject Advice(CubeClogEngine engine, Cell[] tray, SceneObject hint)
    {
        float freeUntil = 0, missedUntil = 0;
        int timesFull = 0;
        engine.TurnedAway += _ => missedUntil = Clock.Time + MissedSeconds;
        // The first case that applies wins. The last line goes for good with the first passenger
        // seated, because RinkFeel then deactivates the hand.
        return HintLine.While(() => engine.IsOver ? "" : Clock.Time < missedUntil ? "He found no place!"
            : IsNewlyFull() ? "No place left: only the car's colour!" : hint.ActiveSelf ? "Fill the car with its colour!" : "");

        // freeUntil follows the clock as long as a place is free and stands still once none is, so
        // the line shows for 3.5 seconds from then. A full spell counts only if it ends after more
        // than those 3.5 seconds: full at 10 and free again at 12 leaves the count as it is, free
        // again at 15 raises it. After two counted spells the line stays away.
        bool IsNewlyFull()
        {
            if (tray.Any(static place => place.MyBlock == null))
            {
                if (Clock.Time > freeUntil + FullSeconds) timesFull++;
                freeUntil = Clock.Time;
            }

            return timesFull < Reminders && Clock.Time > freeUntil && Clock.Time < freeUntil + FullSeconds;
        }
    }

    /// <summary>How many are home, and how many have slipped away.</summary>
    /// <param name="end">Why nobody else gets home.</param>
    private static SceneObject Counts(out Label home, out Label gone, out SceneObject end)
    {
        end = Widgets.Text(RectTransform.At(Anchor.Top, 0, -160, 1000, 150), "The last car has left!", Theme.Title(84, Theme.Treat), "Over Text");
        end.SetActive(false);
        SceneObject safe = Widgets.Counter(RectTransform.At(Anchor.Top, -262, -46, 220, 92), "Home", "0"),
            lost = Widgets.Counter(RectTransform.At(Anchor.Top, 262, -46, 220, 92), "Sad", "0");
        (home, gone) = (safe.GetInChildren<Label>(true)!, lost.GetInChildren<Label>(true)!);
        return new("Counts", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Hud, CatchesTouches = false }, safe, lost, end };
    }

    private static IEnumerable<SceneObject> Ground()
    {
        yield return new SceneObject("Ice", new Vector3(0, -.09f, 4.05f)) { Ice.Drawn() };
        yield return new SceneObject("Painting", new Vector3(0, .022f, 4.05f)) { Painting.Airy() };
        yield return new SceneObject("Boards", new Vector3(0, 0, 8.35f)) { Winter.RinkBoards.Drawn(), Bulbs.Airy() };
        foreach (float side in (float[])[-4.32f, 4.32f])
            yield return new SceneObject("Boards", new Vector3(side, 0, 4.05f), new(0, 90, 0)) { Winter.RinkBoards.Drawn(), Bulbs.Airy() };
    }
}
