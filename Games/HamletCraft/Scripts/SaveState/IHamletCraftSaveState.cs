namespace Quandrel.HamletCraft.SaveState;

/// <summary>The village that is being built.</summary>
public interface IHamletCraftSaveState
{
    /// <summary>The first level is 0.</summary>
    int Level { get; }

    /// <summary>The purse of this level.</summary>
    int Coins { get; }

    int CurrentTask { get; }

    /// <summary>In the order in which they were built.</summary>
    IEnumerable<IHamletCraftBlockSaveState> Blocks { get; }
}
