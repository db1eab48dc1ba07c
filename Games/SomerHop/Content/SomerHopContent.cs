/*
 * Registers the game's config and a builder for each level's scene, both named through SceneOf, so
 * that the list in the config matches the scenes.
 */
namespace Quandrel.SomerHop.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Registers a scene for each level.</summary>
public sealed class SomerHopContent : Runtime.Content
{
    public override void Register()
    {
        Assets.Register("SomerHop/Config",
            static () => new PrototypeConfig
            {
                _gameId = "somerhop", _levelSceneNames = [.. Enumerable.Range(0, HopLevel.All.Length).Select(SceneOf)],
            },
            PrototypeConfig.LABEL);
        for (int i = 0; i < HopLevel.All.Length; i++)
        {
            // A for loop has one variable for all its rounds; without this copy every builder
            // would see its last value, one past the end.
            int number = i;
            Assets.RegisterScene(SceneOf(i), () => HopScene.Build(number));
        }
    }

    /// <param name="level">The first is 0.</param>
    public static string SceneOf(int level) => $"SomerHop/Level {level + 1}";
}
