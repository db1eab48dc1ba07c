namespace Quandrel.GrillRush.UI;

using Quandrel.GrillRush.Upgrade;
using Quandrel.Utils;
using R3;

/// <summary>What both offices show beside their upgrades.</summary>
public interface IUpgradeOfficeUIHandle
{
    ReadOnlyReactiveProperty<int> GameCurrency { get; }

    ReadOnlyReactiveProperty<int> PremiumCurrency { get; }

    /// <summary>The player has left the office.</summary>
    ReadOnlyReactiveProperty<bool> ShouldHide { get; }

    ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TripleUpgradeOffer { get; }
}
