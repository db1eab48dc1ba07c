namespace Quandrel.Shared.Village;

/// <summary>The ways from a block to its six neighbours.</summary>
public enum BlockDirection
{
    Front = 0,
    Left = 1,
    Back = 2,
    Right = 3,
    Above = 4,
    Below = 5,
}
