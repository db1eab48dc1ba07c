namespace Quandrel.Playtest;

/// <summary>What the bell remembers.</summary>
public sealed class BellSaveState
{
    public int Rings;
}
