using Quandrel.Shared.Legacy;

/// <summary>The same cells under a second name, for tools that keep two levels apart.</summary>
public sealed class LevelDataB : LevelData
{
    public LevelDataB() { }

    public LevelDataB(ILevelGrid grid) : base(grid) { }
}
