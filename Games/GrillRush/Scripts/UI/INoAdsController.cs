namespace Quandrel.GrillRush.UI;

/// <summary>Tells that there is no video to watch.</summary>
public interface INoAdsController
{
    /// <summary>Ends when the notice has gone.</summary>
    Task ShowNoAdsToast(CancellationToken ct);
}
