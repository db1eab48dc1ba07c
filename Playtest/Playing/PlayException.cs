namespace Quandrel.Playtest;

/// <summary>The game did not do what a play-through expected of it.</summary>
public sealed class PlayException(string message) : Exception(message);
