namespace Quandrel.GrillRush.Economy;

/// <summary>Something that one takes things from.</summary>
public interface IProvider
{
    bool IsUnlocked { get; }

    void Add(int amount);
}
