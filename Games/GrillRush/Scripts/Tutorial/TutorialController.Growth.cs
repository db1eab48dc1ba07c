/*
 * Names the next grill or table for sale, waits until the purse covers what is missing, and points
 * at it until it is bought or out of reach again. LeadOn repeats this until it is cancelled, while
 * LeadTo reads price and purse anew on every check.
 */
namespace Quandrel.GrillRush.Tutorial;

using Quandrel.Application.Utils;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Who has learned it all is told what comes next, and is led there as soon as he can pay for it.</summary>
public sealed partial class TutorialController
{
    private static readonly TimeSpan TimeToRead = TimeSpan.FromSeconds(5);

    private async Task LeadOn(ITutorialEngine engine, CancellationToken ct)
    {
        if (saveStateController.HasLearnedTheTrade())
        {
            ShowText("Open again! We close while you are away");
            await Wait.Time(TimeToRead, ct);
            HideText();
        }

        while (true)
        {
            await Wait.Until(() => saveStateController.HasLearnedTheTrade() && engine.NextForSale.HasValue, ct);
            foreach (var next in engine.NextForSale) await LeadTo(next, ct);
        }
    }

    private async Task LeadTo(ITutorialWaypointBehaviour next, CancellationToken ct)
    {
        bool isGrill = next.UnlockId.StartsWith(GrillRusherConsts.GRILLS, StringComparison.Ordinal);
        if (!IsInReach())
        {
            int missing = next.Missing.GetOrElse(0);
            ShowText($"Next: a {(isGrill ? "grill" : "table")} for {missing.ToInvariantString()}  <sprite name=\"Bill\">");
            await Wait.Time(TimeToRead, ct);
            HideText();
            // Also ends when nothing is missing any more because the sale is over; the next check
            // then returns to LeadOn.
            await Wait.Until(() => IsInReach() || !next.Missing.HasValue, ct);
        }

        if (!IsInReach()) return;
        ShowText(isGrill ? "Create your grill!" : "Create a table!");
        await Guide(next.WaypointGuideTarget, () => !IsInReach(), ct);
        HideText();

        // An absent Missing is out of reach, which is how a purchase ends the guiding. With 40
        // missing, a purse of 40 is enough.
        bool IsInReach() => next.Missing.Exists(missing => Money >= missing);
    }
}
