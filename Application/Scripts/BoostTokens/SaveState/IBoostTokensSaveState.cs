namespace Quandrel.Application.BoostTokens.SaveState;

/// <summary>The boost tokens that the player holds.</summary>
public interface IBoostTokensSaveState
{
    int TokenCount { get; }
    bool HasReceivedFreeTutorialTokens { get; }
}
