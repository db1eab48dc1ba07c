/*
 * Switches between an active and an inactive panel and, while a boost runs, shows the share left
 * on a dial and the time left as text.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.Utils;
using Quandrel.GrillRush.Boosters;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A button that starts a boost, and then counts it down.</summary>
public sealed class BoosterButton
{
    private const float TimeToTurn = .95f;

    public required Button BoostButton;
    public required SceneObject BoostParent, BoosterDialContainer, BoostActivePanel, BoostInactivePanel;
    public required Image BoosterFillImage;
    public required Label BoosterText;

    public void Show(Option<TimeAndTotal> boost)
    {
        BoostActivePanel.SetActive(boost.HasValue);
        BoostInactivePanel.SetActive(!boost.HasValue);
        BoosterDialContainer.SetActive(boost.HasValue);
        // Runs once for a value and not at all for an empty Option, which leaves the last fill and
        // text as they were.
        foreach (var (left, total) in boost)
        {
            // Ends the tween of the previous call, which would otherwise work on the same fill.
            BoosterFillImage.KillTweens();
            // With 90 of 120 seconds left the dial turns to 0.75; a total of zero gives 0 instead
            // of a division by it.
            BoosterFillImage.TweenFill(total > TimeSpan.Zero ? Math.Clamp((float)(left / total), 0, 1) : 0, TimeToTurn);
            string seconds = left.Seconds.ToInvariantString() + "s";
            // 90 seconds read as 1m 30s, 45 seconds as 45s.
            BoosterText.Text = left >= TimeSpan.FromMinutes(1) ? $"{left.Minutes.ToInvariantString()}m {seconds}" : seconds;
        }
    }
}
