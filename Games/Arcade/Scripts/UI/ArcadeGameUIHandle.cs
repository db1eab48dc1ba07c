/*
 * Carries the running ArcadeVisit to ArcadeGameUIRoot, which watches its game and calls Leave or
 * BeginAgain on it.
 */
namespace Quandrel.Arcade.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.Legacy;

/// <summary>The arcade's keys over whatever is played.</summary>
public sealed class ArcadeGameUIHandle(ArcadeVisit visit) : UIHandle
{
    public override string AddressableKey => "Arcade/GameUI";

    public override bool IsBlockingLowerUI => true;

    public ArcadeVisit Visit { get; } = visit;
}
