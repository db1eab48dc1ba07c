/*
 * Writes the display name on a label once, at Setup, with no subscription.
 */
namespace Quandrel.GameHub.House;

using Quandrel.Runtime;

/// <summary>Says whose house it is.</summary>
public sealed class HousePlayerNameDisplayBehaviour : Component
{
    public required Label _nameLabel;

    public void Setup(IHouseState houseState) => _nameLabel.Text = houseState.DisplayName;
}
