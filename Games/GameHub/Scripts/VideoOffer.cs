/*
 * Holds a flag that says whether the offer is open. Renew closes it and starts a wait in the
 * background, which ends with a video or after LongestWait and then sets the flag anew.
 */
namespace Quandrel.GameHub;

using Quandrel.Application.Ads;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using R3;

/// <summary>Whether a video may be offered that makes a wait shorter.</summary>
public sealed class VideoOffer(IAdsController adsController, ISaveStateController saveStateController, ITimeController timeController)
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(15);

    private readonly ReactiveProperty<bool> _isOpen = new(false);

    public ReadOnlyReactiveProperty<bool> IsOpen => _isOpen;

    /// <summary>Closes the offer, until there is a video.</summary>
    public void Renew(CancellationToken ct)
    {
        _isOpen.Value = false;
        OpenWithNextVideo(ct).Forget();
    }

    private async Task OpenWithNextVideo(CancellationToken ct)
    {
        var latest = timeController.UtcNow + LongestWait;
        await Wait.Until(() => adsController.CanOfferVideo || timeController.UtcNow >= latest, ct);
        // The wait may also have ended by time, so the video is asked for again; without one the
        // offer stays closed until the next Renew.
        _isOpen.Value = saveStateController.HasEnoughProgressToWatchAds() && adsController.CanOfferVideo;
    }
}
