namespace Quandrel.Shared;

using Quandrel.Runtime;

/// <summary>Keys that help those who build a game. The builds of players don't answer them.</summary>
public static class DeveloperKeys
{
    /// <summary>Whether this is a build for developers, who also see tools on some screens.</summary>
    public static bool AreOn
    {
        get
        {
#if DEBUG
            return true;
#else
            return false;
#endif
        }
    }

    /// <summary>Whether screens carry these tools. Pictures are taken without them, as players see the game.</summary>
    public static bool AreToolsShown { get; set; } = AreOn;

    public static bool IsHeld(Key key)
    {
#if DEBUG
        return Input.IsHeld(key);
#else
        _ = key;
        return false;
#endif
    }

    /// <summary>Went down in this frame.</summary>
    public static bool IsPressed(Key key)
    {
#if DEBUG
        return Input.IsPressed(key);
#else
        _ = key;
        return false;
#endif
    }
}
