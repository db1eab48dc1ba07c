namespace Quandrel.FuseSprint;

/// <summary>Decides what a block is worth.</summary>
public enum BlockType
{
    Basic = 0,
    MidlevelEnemy = 1,
    FinalRunEnemy = 2,
}
