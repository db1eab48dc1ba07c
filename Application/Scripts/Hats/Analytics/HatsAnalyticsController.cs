/*
 * Turns what happens to hats into named analytics events, which all leave unforced through Send.
 * An id without a text is replaced by a marker, so the parameter is never left out.
 */
namespace Quandrel.Application.Hats.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Utils;

/// <inheritdoc/>
public sealed class HatsAnalyticsController(IAnalyticsController analyticsController) : IHatsAnalyticsController
{
    private const string INVALID_ID = "<invalid-id>", NO_HAT = "<no-hat>";

    public void SendHatObtained(HatId hatId) => Send("hat_added", AnalyticsParameters.Dimensions.Id(hatId.Value.GetOrElse(INVALID_ID)));

    /// <summary>
    /// No hat and a hat whose id has no text both end as NO_HAT, as FlatMap merges the two.
    /// </summary>
    public void SendHatSelected(Option<HatId> hatId) =>
        Send("hat_selected", AnalyticsParameters.Dimensions.Id(hatId.FlatMap(static hat => hat.Value).GetOrElse(NO_HAT)));

    public void SendHatsSeen() => Send("hats_seen");

    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), forced: false);
}
