namespace Quandrel.TimberFell.Level;

/// <summary>What a completed level pays.</summary>
public sealed class LevelRewards
{
    public int SoftCurrency = 50;
    public int ExperienceAmount = 50;

    /// <summary>In the game's own coins.</summary>
    public int GameCurrency;
}
