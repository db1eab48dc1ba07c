namespace Quandrel.Application.LoadingScreen;

/// <summary>Whether a loading screen lies over the game, whole or in part: what is said to the player waits until he sees all of it.</summary>
public sealed class Cover
{
    public bool IsThere { get; internal set; }
}
