namespace Quandrel.GameHub.Tutorial;

using Quandrel.Application.UI;

/// <summary>Tells the player that the house is his now.</summary>
public sealed class TutorialCompleteMessageUIHandle : UIHandle
{
    public override string AddressableKey => "GameHub/TutorialCompleteMessageUI";

    public override bool IsBlockingLowerUI => true;
}
