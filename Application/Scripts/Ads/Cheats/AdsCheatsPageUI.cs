/*
 * Shows the state of the rewarded videos as it was when last asked: at Setup and at each press of
 * the refresh key, not continuously. The watch key runs a real show through the ads controller
 * under its own placement.
 */
namespace Quandrel.Application.Ads.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Tells whether a video is ready, and shows it.</summary>
public sealed class AdsCheatsPageUI : CheatsPageUI
{
    private const string PLACEMENT = "cheat";

    public required Label _statusLabel;
    public required Button _refreshButton;
    public required Button _watchAdButton;

    /// <summary>
    /// Call once per page: a second call would add the handlers again, and one press would then
    /// start two shows.
    /// </summary>
    public void Setup(IAdsController adsController)
    {
        Refresh(adsController);
        _refreshButton.Clicked += () => Refresh(adsController);
        _watchAdButton.Clicked += () => Watch(adsController, DestroyToken).Forget();
    }

    private void Refresh(IAdsController adsController)
    {
        _watchAdButton.Interactable = adsController.HasPreloadedRewardedVideo;
        _statusLabel.Text = adsController.HasPreloadedRewardedVideo ? "Status: Ad preloaded." : "Status: No ad preloaded yet.";
    }

    private async Task Watch(IAdsController adsController, CancellationToken ct)
    {
        // Blocks a second press during the show. The key stays off afterwards until a refresh
        // finds a video ready.
        _watchAdButton.Interactable = false;
        _statusLabel.Text = "Status: Watching ad...";
        bool isCompleted = await adsController.ShowPreloadedRewardedVideo(PLACEMENT, ct);
        _statusLabel.Text = isCompleted ? "Status: Rewarded ad completed." : "Status: Rewarded ad failed.";
    }
}
