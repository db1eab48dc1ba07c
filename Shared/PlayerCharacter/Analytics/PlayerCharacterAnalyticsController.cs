/*
 * Turns the opening and closing of the dressing screen into analytics events of one parameter
 * each, which are sent unforced.
 */
namespace Quandrel.Shared.PlayerCharacter.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Hats;
using Quandrel.Utils;

/// <inheritdoc/>
public sealed class PlayerCharacterAnalyticsController(IAnalyticsController analyticsController) : IPlayerCharacterAnalyticsController
{
    public void SendOpenPlayerCustomizationUI(bool hasNotificationIcon) =>
        Send("customization_open", new("type", hasNotificationIcon ? "notification" : "organic"));

    /// <summary>
    /// Both a missing hat and a hat id without a value are reported as "no-hat".
    /// </summary>
    public void SendClosePlayerCustomizationUI(Option<HatId> equippedHat) =>
        Send("customization_close", AnalyticsParameters.Dimensions.Id(equippedHat.FlatMap(static hat => hat.Value).GetOrElse("no-hat")));

    private void Send(string name, AnalyticsParameter parameter) => analyticsController.SendEvent(new(name, [parameter]), forced: false);
}
