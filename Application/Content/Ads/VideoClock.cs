namespace Quandrel.Application.Content;

using Quandrel.Application.Ads.SDK;
using Quandrel.Runtime;

/// <summary>Tells how long it takes until there is a video again: "2:41".</summary>
public sealed class VideoClock : Component
{
    public required Label Text { get; init; }

    /// <summary>What stands before the time.</summary>
    public string Before { get; init; } = "";

    /// <summary>Comes first, if there is one.</summary>
    public Label? Price { get; init; }

    protected override void OnLateUpdate()
    {
        int seconds = (int)Math.Ceiling(NextVideo.Current.Wait.TotalSeconds);
        Text.Text = $"{(Price != null ? Price.Text + " " : "")}{Before}{seconds / 60}:{seconds % 60:00}";
    }
}
