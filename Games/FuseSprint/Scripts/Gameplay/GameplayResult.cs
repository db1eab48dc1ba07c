namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What follows a run.</summary>
public enum GameplayResult
{
    ReadyForReload = 0,
    ReadyToExit = 1,
}
