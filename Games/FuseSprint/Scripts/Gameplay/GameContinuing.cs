namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What becomes of a run in which somebody has made a mistake.</summary>
public enum GameContinuing
{
    Continue = 0,
    End = 1,
}
