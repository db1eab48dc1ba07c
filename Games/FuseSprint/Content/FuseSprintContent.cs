/*
 * Ties asset names to the methods that build them. Register passes the methods themselves, so its
 * own body builds nothing. LevelNames doesn't depend on it: it calls SprintLevels.Config directly,
 * loads each level for its name, and gives an empty text for an empty slot, so positions still
 * match the sequence.
 */
namespace Quandrel.FuseSprint.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows.</summary>
public sealed class FuseSprintContent : Content
{
    /// <summary>In the order in which they are run.</summary>
    public static IEnumerable<string> LevelNames => SprintLevels.Config()._levelSequence.Select(static level => level?.Load().Result.name ?? "");

    public override void Register()
    {
        Assets.RegisterScene("FuseSprint/Scene", SprintScene.Build);
        Assets.Register("FuseSprint/LevelsConfig", SprintLevels.Config);
        Assets.Register("FuseSprint/CharacterInputUI", RunScreens.CharacterInput);
        Assets.Register("FuseSprint/OverlayUI", RunScreens.Overlay);
        Assets.Register("FuseSprint/PreGameUI", RunScreens.PreGame);
        Assets.Register("FuseSprint/LevelCompletedUI", ResultScreens.LevelCompleted);
        Assets.Register("FuseSprint/PostGameUI", ResultScreens.PostGame);
        Assets.Register("FuseSprint/GameOverUI", ResultScreens.GameOver);
    }
}
