namespace Quandrel.SplashChute.SaveState;

/// <summary>Whether the player needs to be shown how to steer.</summary>
public sealed class SetHasShownTutorialCommand(bool _hasShownTutorial) : SplashChuteSaveStateCommand
{
    protected override void Execute(SplashChuteSaveState saveState) => saveState.HasShownTutorial = _hasShownTutorial;
}
