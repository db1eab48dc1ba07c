namespace Quandrel.Runtime;

/// <summary>Whose directions a follow offset is measured in.</summary>
public enum FollowSpace
{
    World,

    /// <summary>Turns with the target's heading, but stays level.</summary>
    Heading,

    /// <summary>Turns with the target in every way.</summary>
    Target,
}
