namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>Says what the fist counts, each time the player knocks somebody out.</summary>
internal sealed class KnockOutNews : Component
{
    private const float Seconds = 1.8f;

    private string shown = "0";
    private float until;

    public required Label Count { get; init; }
    public required CanvasGroup Words { get; init; }

    protected override void OnUpdate()
    {
        if (Count.Text != shown)
        {
            shown = Count.Text;
            until = Clock.Time + Seconds;
        }

        Words.Alpha = Words.Alpha.Blinking(Clock.Time < until);
    }
}
