namespace Quandrel.Shared.MultiplyRewardsByAd;

using Quandrel.Application.UI;

/// <summary>A bare screen over a game, until whoever has opened it closes it.</summary>
public sealed class MultiplyRewardsByAdUIHandle(MultiplyRewardsByAdUIHandle.ICallbacks callbacks) : UIHandle
{
    public readonly ICallbacks Callbacks = callbacks;

    public override string AddressableKey => "Shared/MultiplyRewardsByAd";

    public override bool IsBlockingLowerUI => true;

    /// <summary>Whoever shows it.</summary>
    public interface ICallbacks;
}
