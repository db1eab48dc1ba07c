namespace Quandrel.Walker;

/// <summary>What stepping on something does to the walker.</summary>
public enum ReactionType
{
    none = 0,
    suprised = 1,
    pleased = 2,
    die = 3,
    slip = 4,
}
