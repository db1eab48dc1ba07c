namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>A game's own currency, as the milestone bar shows it.</summary>
public sealed class GameCurrency(ReadOnlyReactiveProperty<int> currency, Option<Sprite> customIcon)
{
    public ReadOnlyReactiveProperty<int> Currency { get; } = currency;

    public Option<Sprite> CustomIcon { get; } = customIcon;
}
