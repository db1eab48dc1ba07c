/*
 * Sets up a small playable level for the tests: a floor, the given food and an eater, run by the
 * real level rules and player engine, with blanks for sounds, haptics, hats and saves. The
 * constructor returns only when the level is loaded, unpaused and has run for 60 frames. Nothing
 * moves unless a method steps the world, so the tests decide how much time goes by. Dispose checks
 * that no error was logged.
 */
namespace Quandrel.Tests.Games.MunchSwell;

using System.Numerics;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Content;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Tests.Shared;
using Xunit;

/// <summary>The eater at (0, 0, 0), half a unit large, with whatever a test puts before him.</summary>
internal sealed class Meal : IDisposable
{
    private const string Scene = "Test/Meal";
    private const float Half = .5f;

    private readonly World world = new();
    private readonly MunchSwellPlayerEngine engine;

    /// <summary>
    /// The food becomes part of a scene registered here, which the level config is then made to
    /// point to. The attempts are what the rules hear when they ask how often this level was tried.
    /// </summary>
    public Meal(IEnumerable<SceneObject> food, int attempts = 0)
    {
        // Has to come before the first Load, which finds assets by their registered names.
        Content.RegisterAll(typeof(MunchSwellContent).Assembly);
        // Two units thick and centred at -1, so its upper side lies at height 0, where the food
        // stands.
        var floor = new SceneObject("Floor") { new EnvironmentParent(), new BoxCollider { Size = new(90, 2, 90), Centre = new(0, -1, 0) } };
        Assets.RegisterScene(Scene, () => [floor, .. food]);
        var config = Assets.Load<MunchSwellConfig>("MunchSwellConfig").Result;
        var level = config._levelConfigs[1];
        (level._sceneId, level._startPosition, level._sizeFactor, level._playerLevelSizePow) = (Scene, default, Half / 2, 2);
        // Small round numbers for the tests to count with.
        level._levelExperienceRequirements = [4, 8, 16, 32];
        var scene = Scenes.Load("MunchSwell/Scene");
        // A frame goes by before Result is read, since Result blocks on a load that is unfinished.
        world.Step();
        Scenes.Active = scene.Result;
        var saves = Blank.Of<ISaveStateController>(
            ("SubscribeToChanges", static () => new CancellationTokenSource()), ("GetCurrentState", static () => Blank.Of<IApplicationSaveState>()));
        var hats = Blank.Of<IHatsController>();
        Rules = new(Blank.Of<ISoundsController>(), Blank.Of<IHapticsController>(), hats, default, saves);
        engine = Scenes.Find<MunchSwellPlayerEngine>()!;
        // The rules come first: State is read from them to initialize the engine.
        Rules.Initialize(Scenes.Find<MunchSwellLevelEngine>()!, config, level, config._skinConfigs[0].ID);
        engine.Initialize(State, config, level, Rules, hats);
        // Not awaited, because loading needs frames and only this thread steps them.
        var loading = Rules.LoadLevel(default, level, config, Blank.Of<IMunchSwellQueries>(("GetCurrentLevelAttempts", () => attempts)), default);
        world.Step(5);
        // Five frames have to be enough; a failed load puts its own exception in the message.
        Assert.True(loading.IsCompletedSuccessfully, loading.Exception?.ToString());
        Rules.SetLevelPause(false);
        // Lets eater and food settle, so a test starts from things at rest.
        world.Step(60);
    }

    public MunchSwellLevelController Rules { get; }
    public IMunchSwellLevelState State => Rules.LevelState;
    public Transform Eater { get; private set; } = null!;

    /// <summary>
    /// The position is the foot of the cube: the collider's centre is raised by half a unit before
    /// scaling, which makes .4 for a size of .8.
    /// </summary>
    public static SceneObject Cube(string name, float size, float x, float y = 0, float z = 0) =>
        new(name, new Vector3(x, y, z), scale: size) { Play.Cube.Drawn(), new BoxCollider { Centre = new(0, .5f, 0) } };

    /// <summary>Goes on in one direction.</summary>
    public void Walk(float x, float z, int frames)
    {
        engine.MovementStarted(new(x, z));
        engine.MovementChanged(new(x, z));
        world.Step(frames);
        // Ends the movement, so later steps do not carry him on.
        engine.MovementEnded(default);
    }

    /// <summary>How much of the picture the boss of a level and the eater take, in shares of it from its lower left corner.</summary>
    public (Rect Boss, Rect Eater) FaceBoss(MunchSwellLevelConfig level, float size)
    {
        var body = engine._playerVisual.Transform;
        // A growth still under way would overwrite the size set next.
        body.KillTweens();
        body.LocalScale = new(size);
        engine._playerVisual.CharacterVisual.SetSize(size, level._sizeFactor);
        engine.ResetPlayerPosition();
        // Left running; the 30 frames below carry it on.
        Rules.LoadBoss(level, default).Forget();
        engine.BossCamera.Priority = 100;
        world.Step(30);
        var seen = (Frame(Scenes.Find<BossVisual>()!.Object), Frame(engine._playerVisual.CharacterVisual.Object));
        // The boss is measured by now and goes before the next call, whose search would otherwise
        // find two.
        Rules.RemoveBoss();
        world.Step();
        return seen;
    }

    /// <summary>
    /// Projects each vertex of all the meshes below the thing onto the screen and keeps the
    /// smallest and largest X and Y. These begin at the opposite extremes, so the first vertex
    /// replaces both.
    /// </summary>
    private static Rect Frame(SceneObject thing)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var look in thing.GetAllInChildren<MeshRenderer>())
            foreach (var vertex in look.Mesh!.Vertices)
            {
                var at = OutputCamera.Main!.WorldToViewport(look.Transform.ToWorld(vertex.Position));
                (min, max) = (Vector2.Min(min, new(at.X, at.Y)), Vector2.Max(max, new(at.X, at.Y)));
            }

        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    public void Step(int frames) => world.Step(frames);

    /// <summary>
    /// Sets the level directly, without food, and gives the body 30 frames to follow.
    /// </summary>
    public void Grow(int level)
    {
        State.PlayerSizeLevel.Value = level;
        world.Step(30);
    }

    /// <summary>
    /// Null if no edible block has this name, which the tests take as eaten.
    /// </summary>
    public MunchSwellEdibleBlock? Find(string name) => Scenes.FindAll<MunchSwellEdibleBlock>().Find(block => block.Object.Name == name);

    public void Dispose()
    {
        // A test whose own checks held still fails here if anything logged an error.
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }
}
