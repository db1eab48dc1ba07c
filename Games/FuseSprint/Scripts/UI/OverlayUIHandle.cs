namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>Tells the level for as long as the game is played.</summary>
public sealed class OverlayUIHandle(ReadOnlyReactiveProperty<int> levelNumber) : UIHandle
{
    public override string AddressableKey => "FuseSprint/OverlayUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>As players count.</summary>
    public ReadOnlyReactiveProperty<int> LevelNumber { get; } = levelNumber;
}
