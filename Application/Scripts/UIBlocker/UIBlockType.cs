namespace Quandrel.Application.UIBlocker;

/// <summary>What a block does to the player's input.</summary>
public enum UIBlockType
{
    /// <summary>Nothing is caught; taken over another block it lifts that one.</summary>
    None = 0,
    Blocked = 1,

    /// <summary>Caught, and the screen is dimmed so that the player sees it.</summary>
    Overlay = 2,
}
