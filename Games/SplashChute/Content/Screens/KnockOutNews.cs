namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>Shows the fist from the first racer on whom the player has knocked out, and says each time what it counts.</summary>
internal sealed class KnockOutNews : Component
{
    private const float Seconds = 1.8f;

    private string shown = "0";
    private float until;

    public required Label Count { get; init; }
    public required CanvasGroup Counter { get; init; }
    public required CanvasGroup Words { get; init; }

    /// <summary>The table of places tells the number from now on.</summary>
    public bool IsOver { get; set; }

    protected override void OnUpdate()
    {
        if (Count.Text != shown)
        {
            shown = Count.Text;
            until = shown == "0" ? 0 : Clock.Time + Seconds;
        }

        Counter.Alpha = Counter.Alpha.Blinking(!IsOver && shown != "0");
        Words.Alpha = Words.Alpha.Blinking(!IsOver && Clock.Time < until);
    }
}
