namespace Quandrel.Application.Rewards.SoftCurrency;

using Quandrel.Application.UI;

/// <summary>Shows coins that were gained.</summary>
public sealed class SoftCurrencyRewardUIHandle(int amount, string source = "") : UIHandle
{
    public override string AddressableKey => "Application/SoftCurrencyRewardUI";
    public override bool IsBlockingLowerUI => true;
    public int Amount { get; } = amount;

    /// <summary>What they were claimed for.</summary>
    public string Source { get; } = source;
}
