/*
 * Puts together the scene for one player or for two: camera, light, lake, board, interface, end
 * screens and the helpers around them. Build is an iterator whose local functions share the grid,
 * the number of the board and the end screens. An end screen's key calls Load, which hides the end
 * screens and asks the grid for a board; BoardLoaded then brings the number up to date. Water,
 * watchers and castle are kept in variables, because later components work on the same objects.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Quandrel.Shared.Village;

/// <summary>A board of floats on a lake, on the night of the lanterns.</summary>
public static class LakeScene
{
    /// <summary>
    /// Together with Aim these fix the camera: 34 back along a view that falls by 60 degrees is
    /// about 29.4 up and 17 towards the player, so it stands at Z -11.6.
    /// </summary>
    private const float Pitch = 60, Distance = 34;
    private const int OrbEvery = 7;

    private static readonly Vector3 Aim = new(0, 0, 5.4f);

    public static IEnumerable<SceneObject> Build(bool isForTwo)
    {
        var rotation = Angles3.ToRotation(Pitch, 0, 0);
        yield return new SceneObject("Camera", Aim - Vector3.Transform(Vector3.UnitZ, rotation) * Distance, new(Pitch, 0, 0))
        {
            new OutputCamera { FieldOfView = 28 },
        };
        yield return new SceneObject("Air")
        {
            new Mood
            {
                Sun = new Vector3(.92f, .95f, 1.10f) * .66f, SkyLight = new Vector3(.86f, .84f, 1.26f) * .54f,
                GroundLight = new Vector3(1.16f, .82f, .86f) * .50f, SunAside = 58, SunHeight = 46,
                SkyTop = 0x2A2C7C, SkyHorizon = 0x5A4BB8, SkyBottom = 0x3C3A9A, Horizon = .9f, FogFrom = 34, FogTo = 52, FogMost = .8f, Clouding = 0,
                ShadowCentre = new(0, 0, 4.5f), ShadowReach = 6.4f,
            },
        };
        yield return Ambience.Of(SoundBook.Night);
        // Handed to the lake here and to LakeFeel further down, which gives it its shore at each
        // load.
        var water = new Water { ShoreCentre = new(0, 4), ShoreReach = 9, Shallow = 0x4A66D6, Middle = 0x30409F, Deep = 0x232C7C, Foam = 0x9FB4FF };
        foreach (var thing in Lake.Build(water)) yield return thing;
        var watchers = new SceneObject("Watchers");
        foreach (var one in Watchers.Build(isForTwo)) watchers.Add(one);
        yield return watchers;

        // The grid refers to this component, and both are put into the same object, Board, below.
        var cells = new CellGrid();
        var grid = new GridManager
        {
            grid = cells, blockTypes = Pieces.Ground(), propTypes = Pieces.ByName, enemyA = Pieces.Sprout, enemyB = Pieces.Mouse,
            enemyC = Pieces.Drop, orbTemplate = Pieces.Orb,
            levelNames = isForTwo ? ClashPairContent.Duels : ClashPairContent.Lanterns, singlePlayerMode = !isForTwo, orbRequirement = OrbEvery,
        };
        int board = 0;
        // Taken from the event and not from Load, so that the number also follows a board chosen
        // in another way.
        grid.BoardLoaded += name => board = Array.IndexOf(grid.levelNames, name);
        // Has to be done at each load, as a new board comes with its own characters.
        if (isForTwo) grid.BoardLoaded += _ => grid.characters.ForEach(static one => one.respawning = one.team != Prop.Team.enemy);
        // Empty at first, since Load uses it and the keys that call Load are needed to make the
        // screens; it is filled once they exist.
        SceneObject[] ends = [];
        // The keys read the number of the board when they are pressed, not when they are made.
        // Next is null where the player may not go on, which is the case after a defeat alone.
        EndKeys Keys(bool goesOn) => new()
        {
            Next = goesOn ? () => Load(board + 1) : null, Again = () => Load(board), Leave = static () => ArcadeVisit.Current.Leave(),
        };
        void Load(int number)
        {
            foreach (var end in ends) end.SetActive(false);
            // Wraps around: after the last of ten boards, number 9, Next asks for 10 % 10 = 0, the
            // first.
            grid.LoadLevel(grid.levelNames[number % grid.levelNames.Length]);
        }

        SceneObject won = EndScreens.Won(Keys(true), isForTwo ? "Red wins!" : "Well played!"),
            other = isForTwo ? EndScreens.Won(Keys(true), "Violet wins!") : EndScreens.Lost(Keys(false), "They got you!"),
            draw = EndScreens.Won(Keys(true), "A draw!");
        (SceneObject Screen, Func<IEnumerable<SceneObject>> Heroes)[] pictures =
        [
            (won, () => isForTwo ? Those(Prop.Team.playerA).Take(1) : Alive().Select(static one => one.model)),
            (other, () => isForTwo ? Those(Prop.Team.playerB).Take(1)
                : grid.enemies.Where(static one => one.enraged).Take(1).Select(static one => one.model)),
            (draw, () => [.. Those(Prop.Team.playerA), .. Those(Prop.Team.playerB)]),
        ];
        // The pictures hold functions and not lists, because who is alive, or whose model is
        // shown, is known just when the end has come.
        foreach (var (screen, heroes) in pictures) screen.About(heroes);
        // False sorts before true, so whoever still lives comes first and Take(1) picks a dead one
        // just when the team has nobody else.
        IEnumerable<SceneObject> Those(Prop.Team team) =>
            grid.characters.FindAll(one => one.team == team).OrderBy(static one => one.dead || one.dying).Select(static one => one.model);
        List<Character> Alive() => grid.characters.FindAll(static one => one.team == Prop.Team.playerA && !one.dead && !one.dying);
        (won.Name, other.Name, draw.Name) = ("A Won", "B Won", "Draw");
        ends = [won, other, draw];
        // Separate ribbons for the current line, the last one and the hint, as each renderer draws
        // into bands of its own.
        var ribbon = Ribbon(out var ribbonLine);
        var lastRibbon = Ribbon(out var lastLine);
        var hinted = Ribbon(out var hintedLine);
        yield return ribbon;
        yield return lastRibbon;
        yield return hinted;
        yield return LakeOverlay.Build(isForTwo, grid, ribbonLine, lastLine, won, other, draw);
        // Two sources, since LakeFeel retunes the one for notes at each step and the other sounds
        // have to keep their pitch.
        var (source, notes) = (new SoundSource(), new SoundSource());
        yield return new SceneObject("Feel") { source, notes, new LakeFeel { Grid = grid, Source = source, Notes = notes, Lake = water } };
        var ahead = Ribbon(out var aheadLine);
        ahead.Add(new PathAhead { Line = aheadLine });
        yield return ahead;
        var castle = Castle.Build(grid);
        yield return castle;
        // Gets the same pictures as the end screens, so whoever is named there also stands on the
        // castle, and the watchers, which it hides meanwhile.
        yield return new SceneObject("Finale")
        {
            new Finale { Grid = grid, Pictures = pictures, Castle = castle.Transform, Watchers = watchers },
        };
        yield return new SceneObject("Waiting") { new Challenge { Grid = grid } };
        yield return new SceneObject("Lilies") { new LilyBed { Grid = grid } };
        // Comes after the castle, the sounds and the overlay, which subscribe to the grid in their
        // OnCreated. Keep it behind them, or a load that happens while the board is created could
        // pass them by.
        yield return new SceneObject("Board") { grid, cells };
        var hint = PointingHand.Build();
        hint.Add(new LineHint { Grid = grid, Line = hintedLine });
        yield return hint;
        foreach (var end in ends) yield return end;
    }

    /// <summary>
    /// Three bands, the narrower and lighter ones lying higher, at .03, .04 and .05, so that the
    /// broad one shows as a rim. Each shape is used twice: its own child object draws it, and the
    /// renderer gets it in Bands with its height and width.
    /// </summary>
    private static SceneObject Ribbon(out LineRenderer line)
    {
        (float Width, Rgba Colour, float Height)[] bands = [(.42f, 0xFFB021, .03f), (.33f, 0xFFD94F, .04f), (.14f, 0xFFFBE0, .05f)];
        var ribbon = new SceneObject("Line");
        var shapes = new (LineShape, float, float)[bands.Length];
        for (int i = 0; i < bands.Length; i++)
        {
            var shape = new LineShape { Width = bands[i].Width, Colour = bands[i].Colour };
            shapes[i] = (shape, bands[i].Height, bands[i].Width);
            ribbon.Add(new SceneObject("Band") { shape });
        }

        ribbon.Add(line = new() { Bands = shapes, Curve = static (steps, points) => Kit.Curve(steps, points) });
        return ribbon;
    }
}
