namespace Quandrel.PileDelve;

/// <summary>What a won level pays.</summary>
public interface IPileDelveLevelRewards
{
    int SoftCurrencyForLevel { get; }
    int ExperienceForLevel { get; }
}
