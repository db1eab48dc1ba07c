namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>One line that tells what to do next.</summary>
public sealed class GrillRushtTutorialTextUIHandle(
    ReadOnlyReactiveProperty<string> tutorialText, ReadOnlyReactiveProperty<bool> shouldHide, ReadOnlyReactiveProperty<bool> shouldClose,
    ReadOnlyReactiveProperty<int> priceToEarn) : UIHandle
{
    public override string AddressableKey => "GrillRush/GrillRushtTutorialTextUI";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<string> TutorialText { get; } = tutorialText;

    public ReadOnlyReactiveProperty<bool> ShouldHide { get; } = shouldHide;

    public ReadOnlyReactiveProperty<bool> ShouldClose { get; } = shouldClose;

    /// <summary>Of what the line speaks of, as long as the player can't pay it; otherwise 0.</summary>
    public ReadOnlyReactiveProperty<int> PriceToEarn { get; } = priceToEarn;
}
