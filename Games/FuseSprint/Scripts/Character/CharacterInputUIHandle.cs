namespace Quandrel.FuseSprint.Character;

using Quandrel.Application.UI;

/// <summary>The glass on which the row is steered.</summary>
public sealed class CharacterInputUIHandle(CharacterInputUIHandle.ICallbacks callbacks) : UIHandle
{
    public interface ICallbacks
    {
        /// <param name="normalizedDelta">Since the last call, as a share of the screen's width; 0 for a finger that is put down.</param>
        void OnHorizontalValueChanged(float normalizedDelta);
    }

    public override string AddressableKey => "FuseSprint/CharacterInputUI";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; } = callbacks;
}
