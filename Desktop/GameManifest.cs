namespace Quandrel.Desktop;

using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.GameSelection;
using Quandrel.PileDelve;
using Quandrel.Runtime;

/// <summary>The games of the house, in the order in which the player sees them: one line for each.</summary>
public sealed class GameManifest : Content
{
    private static readonly List<Template<GameContext>> Games =
    [
        Game<GameSelectionContext>("Games"),
        Game<PileDelveContext>("PileDelve"),
    ];

    /// <summary>What this computer brings, in place of the silent stand-ins.</summary>
    public static Action<Bindings>? Platform { get; set; }

    public override void Register() => Assets.RegisterScene("Application", static () =>
    [
        new SceneObject("Application") { new ApplicationInstaller { _manifestConfig = new() { _gameContexts = Games }, _platform = Platform } },
    ]);

    /// <param name="picture">The icon that stands for the game.</param>
    private static Template<GameContext> Game<T>(string picture) where T : GameContext, new() => new(() => new SceneObject(typeof(T).Name)
    {
        new T { _gameBanner = new(() => new Sprite(picture)), _gameIcon = new(() => new Sprite(picture)) },
    });
}
