/*
 * Registers for each season one config, which lists the names of its battles, and one scene under
 * each of these names.
 */
namespace Quandrel.SquadDrop.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Registers a scene for each battle of both seasons.</summary>
public sealed class SquadDropContent : Runtime.Content
{
    public override void Register()
    {
        foreach (var season in (Season[])[Season.Summer, Season.Winter])
        {
            int count = Battle.Of(season).Length;
            string id = season.Name.ToLowerInvariant();
            Assets.Register($"{season.Name}/Config",
                () => new PrototypeConfig { _gameId = id, _levelSceneNames = [.. Enumerable.Range(0, count)
                    .Select(number => SceneOf(season, number))] }, PrototypeConfig.LABEL);
            for (int i = 0; i < count; i++)
            {
                // The lambda runs later and would see the shared i at its final value, count; each
                // pass needs its own copy.
                int number = i;
                Assets.RegisterScene(SceneOf(season, i), () => BattleScene.Build(season, number));
            }
        }
    }

    /// <summary>
    /// Both the config and the registration take names from here, so they agree. Index 0 becomes
    /// "SquadDrop/Battle 1".
    /// </summary>
    private static string SceneOf(Season season, int number) => $"{season.Name}/Battle {number + 1}";
}
