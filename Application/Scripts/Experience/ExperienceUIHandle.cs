namespace Quandrel.Application.Experience;

using Quandrel.Application.UI;

/// <summary>Shows one gain of experience.</summary>
public sealed class ExperienceUIHandle(IEnumerable<ExperienceAdditionStep> steps) : UIHandle
{
    public override string AddressableKey => "Application/ExperienceUI";

    public override bool IsBlockingLowerUI => true;

    public IEnumerable<ExperienceAdditionStep> Steps { get; } = steps;

    /// <summary>How far the bar travels, which at the last level may be less than what was gained.</summary>
    public int TotalExperience { get; } = steps.Sum(static step => step.NewTotal - step.StartingAmount);
}
