namespace Quandrel.Shared;

/// <summary>For games without a currency of their own.</summary>
public sealed class EmptyEconomyHandle : IGameEconomyIncreaseHandle
{
    public void IncreaseByMultipleOf(double increase) { }
}
