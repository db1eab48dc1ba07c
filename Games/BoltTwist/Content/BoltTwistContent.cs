/*
 * Registers the game's configuration and one scene per board, both named through SceneOf so that
 * the listed names match the registered scenes.
 */
namespace Quandrel.BoltTwist.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Registers a scene for each board.</summary>
public sealed class BoltTwistContent : Runtime.Content
{
    public override void Register()
    {
        Assets.Register("BoltTwist/Config",
            static () => new PrototypeConfig { _gameId = "bolttwist", _levelSceneNames = [.. Enumerable.Range(0, Board.All.Length).Select(SceneOf)] },
            PrototypeConfig.LABEL);
        for (int i = 0; i < Board.All.Length; i++)
        {
            // The copy gives each lambda its own number; capturing i would leave them all with
            // Board.All.Length, past the last board.
            int number = i;
            Assets.RegisterScene(SceneOf(i), () => BoardScene.Build(number));
        }
    }

    /// <param name="board">The first is 0.</param>
    public static string SceneOf(int board) => $"BoltTwist/Board {board + 1}";
}
