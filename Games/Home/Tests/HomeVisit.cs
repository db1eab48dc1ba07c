/*
 * Starts the application with a save written as JSON and steps it through loading and arrival, so
 * that a test can then touch the home, step it and read its state. A scripted game selection picks
 * the home once; WatchedHome then installs the home's services and passes their container to a
 * Witness, through which the properties reach them. The owner must dispose of the visit to end the
 * application.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Tests.Application.Shell;
using Quandrel.Utils;

/// <summary>A visit to the home as the application runs it, with the services of the home at hand.</summary>
public sealed class HomeVisit : IDisposable
{
    private const int Loading = 400, Arriving = 600;

    private readonly RunningApplication application;
    private readonly Witness witness = new();

    /// <param name="home">The home's record in the save.</param>
    /// <param name="rest">Other members of the save, each followed by a comma.</param>
    public HomeVisit(string home = "null", string rest = "", int coins = 0)
    {
        // Starts with a comma because it follows the coins; without a record the member is left
        // out altogether.
        string record = home == "null" ? "" : $$""", "GameSaveStates": { "home": {{home}} }""";
        bool hasLeft = false;
        application = new($$"""{ {{rest}} "SessionCount": 2, "SoftCurrency": {{coins}}{{record}} }""",
            ScriptedGame.Template("gameselection", async ct =>
            {
                // On the second entry the selection waits until it is cancelled, so a player who
                // leaves the home stays out.
                if (hasLeft) await Wait.Cancelled(ct);
                hasLeft = true;
                await Wait.NextFrame(ct);
                return CommonGameIds.HOME;
            }),
            new Template<GameContext>(() => new SceneObject("Home") { new WatchedHome { Witness = witness, _isOpenedByLevel = false } }));
        Content.RegisterAll(typeof(JoystickContent).Assembly);
        Content.RegisterAll(typeof(HomeContext).Assembly);
        // A fixed seed makes chance fall alike in each run.
        application.World.Random = new Random(1);
        application.Start();
        application.World.Step(Loading + Arriving);
    }

    public World World => application.World;

    public IGridController Grid => witness.Grid;

    public GridUIHandle.ICallbacks Touch => (GridUIHandle.ICallbacks)witness.Grid;

    public IApplicationSaveState Save => witness.SaveState.GetCurrentState();

    /// <summary>
    /// While the save has no grid for the home, this gives a new, empty one that is not part of the
    /// save.
    /// </summary>
    public IGridSaveState Record => witness.SaveState.GetHomeGrid().GetOrElse(new GridSaveState());

    public int Errors => World.Log.Errors;

    public Transform Character => Scenes.Find<PlayerCharacterVisuals>()!.Transform;

    public T Get<T>() where T : notnull => witness.Services.Resolve<T>();

    /// <summary>
    /// The cast drops any part of a frame that is left over.
    /// </summary>
    public void Step(float seconds) => World.Step((int)(seconds * WorldClock.FramesPerSecond));

    /// <summary>Where a place of the home is seen.</summary>
    public static Vector2Int Pixel(Vector3 place)
    {
        // The place is bent before it is projected, as the world is shown curved; otherwise
        // touches would miss what is seen there.
        var seen = OutputCamera.Main!.WorldToScreen(CurvedWorld.Current.Bend(place));
        return new((int)seen.X, (int)seen.Y);
    }

    public void Dispose() => application.Dispose();

    private sealed class Witness
    {
        public Container Services { get; set; } = null!;
        public IGridController Grid => Services.Resolve<IGridController>();
        public ISaveStateController SaveState => Services.Resolve<ISaveStateController>();
    }

    private sealed class WatchedHome : GameContext
    {
        public required Witness Witness { get; init; }

        public override GameId GameId => CommonGameIds.HOME;
        public override string DisplayName => "Home";
        public override string ShortCode => "h";

        protected override void InstallContextBindings(Bindings bindings)
        {
            bindings.Install<HomeInstaller>();
            // The binding is there for its factory, which receives the container and hands it to
            // the witness; until that has run, Services is null and Get throws.
            bindings.BindSingle(container =>
            {
                Witness.Services = container;
                return new Bound();
            });
        }

        private sealed class Bound;
    }
}
