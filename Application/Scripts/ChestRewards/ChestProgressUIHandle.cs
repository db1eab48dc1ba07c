/*
 * Carries one step of the bar and the wait before it fills from ChestRewardsController, which
 * makes a new handle for each step, to ChestProgressUIRoot, which reads both in Idle.
 */
namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.Chests;
using Quandrel.Application.UI;

/// <summary>Shows one stretch of the chest bar's way.</summary>
public sealed class ChestProgressUIHandle(ChestProgressionStep chestProgressionStep, float openingDelay) : UIHandle
{
    public override string AddressableKey => "Application/ChestProgressUI";
    public override bool IsBlockingLowerUI => true;
    public ChestProgressionStep ChestProgressionStep { get; } = chestProgressionStep;

    /// <summary>In seconds.</summary>
    public float OpeningDelay { get; } = openingDelay;
}
