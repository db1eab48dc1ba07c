/*
 * Carries three live flags to the flight screen: the hard wall's switches its tip on or off, and
 * the other two keep it open until the level stops or all screens are to close.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>What lies over the titan's flight.</summary>
public sealed class TitanDashFlyUiHandle(
    ReadOnlyReactiveProperty<bool> hardWallHit, ReadOnlyReactiveProperty<bool> levelStarted, ReadOnlyReactiveProperty<bool> closeAllUIs) : UIHandle
{
    public override string AddressableKey => "TitanDashFlyUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> HardWallHit { get; } = hardWallHit;
    public ReadOnlyReactiveProperty<bool> LevelStarted { get; } = levelStarted;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
}
