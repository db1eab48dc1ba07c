namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;

/// <summary>Offers what lies on the floor for a video; the answer is true when the player wants to watch it.</summary>
public sealed class RewardedAdPowerupUIHandle(string boosterType, float amount) : UIHandleWithResult<bool>
{
    public override string AddressableKey => "GrillRush/RewardedAdBoosterUI";

    public override bool IsBlockingLowerUI => true;

    public string BoosterType { get; } = boosterType;

    /// <summary>A factor, or a sum of money.</summary>
    public float Amount { get; } = amount;
}
