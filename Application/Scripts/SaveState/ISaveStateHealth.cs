namespace Quandrel.Application.SaveState;

using R3;

/// <summary>How the save fares on the disk, for those who tell the player.</summary>
public interface ISaveStateHealth
{
    /// <summary>True from the first write that fails until one succeeds: all that the player gains in between is in memory only.</summary>
    ReadOnlyReactiveProperty<bool> IsUnsaved { get; }

    /// <summary>Writes the save now, and tells whether the disk has it.</summary>
    bool TrySave();

    /// <summary>The same without holding up the frame.</summary>
    void SaveBehind();
}
