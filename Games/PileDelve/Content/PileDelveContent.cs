/*
 * Ties each asset path to the method that builds it; the methods are handed over and not called
 * here, and whoever asks for an asset must use exactly the same path.
 */
namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows.</summary>
public sealed class PileDelveContent : Content
{
    public override void Register()
    {
        Assets.RegisterScene("PileDelve/PileDelve", DelveScene.Build);
        Assets.Register("PileDelve/StartUI", PlayScreens.Start);
        Assets.Register("PileDelve/GameUI", PlayScreens.Game);
        Assets.Register("PileDelve/LevelProgressBarUI", PlayScreens.LevelProgressBar);
        Assets.Register("PileDelve/GameOverUI", ResultScreens.GameOver);
        Assets.Register("PileDelve/VictoryUI", ResultScreens.Victory);
    }
}
