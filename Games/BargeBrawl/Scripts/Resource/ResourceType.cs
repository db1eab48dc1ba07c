namespace Quandrel.BargeBrawl;

/// <summary>What floats on the water and is worth having.</summary>
public enum ResourceType
{
    Wood = 0,
    Metal = 1,
    Character = 2,
}
