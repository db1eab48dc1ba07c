namespace Quandrel.PileDelve;

/// <summary>What a won level pays, as authored.</summary>
public sealed record PileDelveLevelRewards(int _softCurrencyForLevel = 20, int _expForLevel = 10) : IPileDelveLevelRewards
{
    public int SoftCurrencyForLevel => _softCurrencyForLevel;
    public int ExperienceForLevel => _expForLevel;
}
