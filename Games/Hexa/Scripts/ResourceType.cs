namespace Hexa;

public enum ResourceType
{
    Wood = 0,
    Stone = 1,

    /// <summary>The only one that is counted.</summary>
    Gem = 2,
}
