namespace Quandrel.Application.Platform;

/// <summary>Where players reach the maker. Without a site, the policies that came with the game are shown.</summary>
public sealed record ProductLinks(string SupportAddress, string SiteHost)
{
    public const string PolicyFolder = "Policies";

    /// <summary>To be set for each release; the address below belongs to nobody.</summary>
    public static ProductLinks Default { get; } = new("support@tumblewick.example", "");

    /// <summary>A mail with its subject filled in.</summary>
    public string Support => $"mailto:{SupportAddress}?subject=Tumblewick%20Feedback";

    public string PrivacyPolicy => Page("privacy-policy");

    public string TermsOfService => Page("terms-of-service");

    private string Page(string name) => SiteHost.Length > 0
        ? $"https://{SiteHost}/{name}/"
        : new Uri(Path.Combine(AppContext.BaseDirectory, PolicyFolder, $"{name}.html")).AbsoluteUri;
}
