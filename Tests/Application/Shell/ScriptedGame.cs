/*
 * Lets a test play the part of a game: Template wraps an id and delegates in a scene object, the
 * context binds itself as the game controller, and Run passes control to Play, whose result names
 * the next game.
 */
namespace Quandrel.Tests.Application.Shell;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A game that does what a test says and then names the next.</summary>
public sealed class ScriptedGame : GameContext, IGameController
{
    public required string Id { get; init; }
    public required Func<CancellationToken, Task<GameId>> Play { get; init; }
    public Action<Bindings>? Bind { get; init; }

    public override GameId GameId => new(Id);
    public override string DisplayName => Id;
    public override string ShortCode => "sg";

    /// <summary>
    /// The object is made inside the lambda, so a game comes into being when the template is used,
    /// not here.
    /// </summary>
    public static Template<GameContext> Template(string id, Func<CancellationToken, Task<GameId>> play, Action<Bindings>? bind = null) =>
        new(() => new SceneObject(id) { new ScriptedGame { Id = id, Play = play, Bind = bind, _isOpenedByLevel = id != "gameselection" } });

    Task<GameId> IGameController.Run(CancellationToken ct) => Play(ct);

    protected override void InstallContextBindings(Bindings bindings)
    {
        bindings.BindInstance<IGameController>(this);
        Bind?.Invoke(bindings);
    }
}
