namespace Quandrel.Runtime;

/// <summary>The storey that a canvas belongs to: whatever its order, it stays below all of a higher band.</summary>
public enum CanvasBand
{
    /// <summary>Joystick, swipe, press, full-screen drag panels.</summary>
    Input,

    /// <summary>Name tags, bubbles and bars over the world.</summary>
    Labels,

    /// <summary>Top bar and the games' own displays.</summary>
    Hud,

    /// <summary>All other screens.</summary>
    Screen,

    /// <summary>What covers every screen: the touch blocker, then the loading screen.</summary>
    Cover,
}
