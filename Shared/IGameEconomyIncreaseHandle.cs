namespace Quandrel.Shared;

/// <summary>Pays a share of a game's own reward once more.</summary>
public interface IGameEconomyIncreaseHandle
{
    void IncreaseByMultipleOf(double increase);
}
