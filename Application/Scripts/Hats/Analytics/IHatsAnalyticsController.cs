namespace Quandrel.Application.Hats.Analytics;

using Quandrel.Utils;

/// <summary>Reports what players do with hats.</summary>
public interface IHatsAnalyticsController
{
    void SendHatObtained(HatId hatId);

    void SendHatSelected(Option<HatId> hatId);

    void SendHatsSeen();
}
