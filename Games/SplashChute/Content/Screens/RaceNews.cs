namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>Tells the player how well he has done, and which world opens when he has raced down all tracks of one.</summary>
internal sealed class RaceNews : Component
{
    /// <summary>So many stand on it.</summary>
    private const int Podium = 3;

    public required ResultsUIRoot Screen { get; init; }

    /// <summary>Lies on the bar that leads to the next world.</summary>
    public required Label NextWorld { get; init; }

    protected override void OnUpdate()
    {
        if (NextWorld.Text.Length > 0 || Screen._worldSlider.Value < 1) return;
        var (world, _) = Tracks.Find(Scenes.Find<SlideTrack>()?.Object.Name);
        NextWorld.Text = $"Next: {Worlds.Names[(world + 1) % Worlds.Names.Length]}!";
    }

    /// <summary>What is said of the place that the player has just reached.</summary>
    public static string Title()
    {
        var player = Scenes.FindAll<Slider>().Find(static slider => slider.IsPlayer);
        int place = player == null ? int.MaxValue : player.CurrentRank.CurrentValue;
        return place switch { 1 => "First!", <= Podium => "On the podium!", _ => "Made it!" };
    }
}
