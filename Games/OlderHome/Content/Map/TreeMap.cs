namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The world map of the older home: the tree, in whose branches all the small games stand, and the house in its foot.</summary>
internal static class TreeMap
{
    private const float Pitch = 17, FieldOfView = 28, Climb = 1.2f, AboveToys = 1.55f, LeastHeight = 10.5f;

    /// <summary>Where the doorstep and the highest toy stand in the picture: -1 is its lower edge, 1 its upper one.</summary>
    private const float LowerPart = -.94f, UpperPart = .80f;

    private static readonly Vector3 Doorstep = new(0, 0, -4.2f);

    private static readonly Clip Enter = new Clip(GridManager.MAP_ENTER, 1.1f).Switch("Map Camera", (0, true)).Switch("Signs", (0, true))
        .Number<CanvasGroup>("Signs", static (group, alpha) => group.Alpha = alpha, [(0, 0), (.5f, 0), (.54f, 1)]);

    private static readonly Clip Exit = new Clip(GridManager.MAP_EXIT, .3f).Switch("Map Camera", (0, false)).Switch("Signs", (0, true), (1, false))
        .Number<CanvasGroup>("Signs", static (group, alpha) => group.Alpha = alpha, [(0, 1), (.15f, 0), (1, 0)]);

    private static readonly Clip Launch = new Clip(GridManager.LEVEL_START, .3f).Switch("Signs", (0, true), (1, false))
        .Number<CanvasGroup>("Signs", static (group, alpha) => group.Alpha = alpha, [(0, 1), (.15f, 0), (1, 0)]);

    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        var games = ArcadeGame.All;
        var eye = FindEye(MathF.Max(Landings.Top(games.Count) + AboveToys, LeastHeight));
        var landings = new List<GameLanding>();
        for (int i = 0; i < games.Count; i++) landings.Add(GameLanding.Build(games[i], i, games.Count, eye));

        var camera = new SceneObject("Map Camera", eye, new(Pitch, 0, 0), active: false)
        {
            (grid.mapCamera = new VirtualCamera { Priority = 20, FieldOfView = FieldOfView, BlendSeconds = Climb }),
        };
        var signs = MapSigns.Build(landings, grid.ReturnToHomeFromMap);
        signs.SetActive(false);
        grid.opensOnMap = true;
        var sounds = new SoundSource();
        yield return new SceneObject("World")
        {
            (grid.worldAnimation = new ClipPlayer(Enter, Exit, Launch)), sounds,
            new MapView { Grid = grid, Games = landings, Sounds = sounds }, camera, signs,
        };
        foreach (var part in TreeLook.Build(games.Count, Pitch)) yield return part;
        foreach (var landing in landings) yield return landing.Object;
        foreach (var part in House.Build(grid)) yield return part;
        foreach (var part in Farewell.Build(grid)) yield return part;
    }

    /// <summary>The point before the tree from which all of it is seen.</summary>
    private static Vector3 FindEye(float top)
    {
        float half = MathF.Tan(FieldOfView / 2 * (MathF.PI / 180));
        var look = Angles3.ToRotation(Pitch, 0, 0);
        Vector3 up = Vector3.Transform(Vector3.UnitY, look), ahead = Vector3.Transform(Vector3.UnitZ, look);
        Vector3 low = up - ahead * (half * LowerPart), high = up - ahead * (half * UpperPart);
        // both points lie on their lines of sight: (point - eye) is at right angles to them
        float lowWeight = Vector3.Dot(low, Doorstep), highWeight = Vector3.Dot(high, new(0, top, 0)), scale = low.Y * high.Z - low.Z * high.Y;
        return new(0, (lowWeight * high.Z - highWeight * low.Z) / scale, (highWeight * low.Y - lowWeight * high.Y) / scale);
    }
}
