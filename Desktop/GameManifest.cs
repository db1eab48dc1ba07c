namespace Quandrel.Desktop;

using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.Arcade;
using Quandrel.BargeBrawl.SaveState;
using Quandrel.BoltTwist;
using Quandrel.GameHub;
using Quandrel.GameSelection;
using Quandrel.GrillRush.SaveState;
using Quandrel.Home;
using Quandrel.PileDelve;
using Quandrel.Runtime;
using Quandrel.TimberFell;
using Quandrel.TitanDash;

/// <summary>The games of the house, in the order in which the player sees them: one line for each.</summary>
public sealed class GameManifest : Content
{
    /// <summary>A play-through may add its own before the start.</summary>
    public static List<Template<GameContext>> Games { get; } =
    [
        Game<GameSelectionContext>("Games"),
        Game<GameHubContext>("GameHub"),
        Game<HomeContext>("HomeIsland"),
        Game<PileDelveContext>("PileDelve"),
        Game<GrillRushContext>("GrillRush", milestone: 26),
        Game<TimberFellContext>("TimberFell"),
        Game<TitanDashContext>("TitanDash"),
        Game<BargeBrawlContext>("BargeBrawl"),
        Game<BoltTwistContext>("BoltTwist"),
        Game<ArcadeContext>("Arcade"),
    ];

    /// <summary>Games that are not part of the house, such as those that only a play-through knows. They stand at the end.</summary>
    public static IReadOnlyList<Template<GameContext>> Guests { get; set; } = [];

    /// <summary>What this computer brings, in place of the silent stand-ins.</summary>
    public static Action<Bindings>? Platform { get; set; }

    public override void Register() => Assets.RegisterScene("Application", static () =>
    [
        new SceneObject("Application")
        {
            new ApplicationInstaller { _manifestConfig = new() { _gameContexts = [.. Games, .. Guests] }, _platform = BindPlatform },
        },
    ]);

    private static void BindPlatform(Bindings bindings)
    {
        bindings.Install<OutsideWorld>();
        Platform?.Invoke(bindings);
    }

    /// <param name="picture">The icon that stands for the game.</param>
    /// <param name="milestone">How far one has to come in the game to own it for good.</param>
    public static Template<GameContext> Game<T>(string picture, int milestone = 1) where T : GameContext, new() => new(() => new SceneObject(typeof(T).Name)
    {
        new T { _gameBanner = new(() => new Sprite(picture)), _gameIcon = new(() => new Sprite(picture)), _requiredMilestoneLevelForUnlock = milestone },
    });
}
