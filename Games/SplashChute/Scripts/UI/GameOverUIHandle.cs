/*
 * Gives the address under which the game-over screen is loaded, and makes it block the UI below.
 */
namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;

/// <summary>The screen after a crash.</summary>
public sealed class GameOverUIHandle : UIHandle
{
    public override string AddressableKey => "SplashChute/GameOverUI";

    public override bool IsBlockingLowerUI => true;
}
