namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;

/// <summary>Counts down to a video that nobody asked for, and tells what it pays.</summary>
public sealed class InterstitialAdCountdownUIHandle(float duration, int rewardAmount, InterstitialAdCountdownUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>Who shows the video.</summary>
    public interface ICallbacks
    {
        void CountDownFinished();
    }

    public override string AddressableKey => "GrillRush/InterstitialAdCountdownUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>In seconds.</summary>
    public float Duration { get; } = duration;

    public int RewardAmount { get; } = rewardAmount;
    public ICallbacks Callbacks { get; } = callbacks;
}
