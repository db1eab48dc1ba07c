namespace Quandrel.Application.Rewards;

using Quandrel.Runtime;

/// <summary>Where a reward came from, as the player knows it: several may be handed over one after the other.</summary>
public static class RewardOrigin
{
    private const string Chest = "chest", Level = "level-up", Day = "daily-login";

    /// <summary>Puts it over the reward. What was bought or won otherwise keeps the usual words.</summary>
    public static void Tell(Label headline, string source)
    {
        if (source == Day) headline.Text = "Welcome home!";
        else if (source == Level || source.StartsWith(Chest, StringComparison.Ordinal)) headline.Text = "In your chest!";
    }
}
