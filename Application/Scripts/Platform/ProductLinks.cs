namespace Quandrel.Application.Platform;

/// <summary>Where players reach the maker. What has no address yet is answered by the pages that came with the game.</summary>
public sealed record ProductLinks(string SupportAddress, string SiteHost)
{
    private const string PageFolder = "Pages";

    /// <summary>To be set for each release.</summary>
    public static ProductLinks Default { get; } = new("", "");

    /// <summary>A mail with its subject filled in. A mail that nobody would read is not offered.</summary>
    public string Support => SupportAddress.Length > 0 ? $"mailto:{SupportAddress}?subject=Tumblewick%20Feedback" : Page("support");

    public string PrivacyPolicy => Page("privacy-policy");

    public string TermsOfService => Page("terms-of-service");

    private string Page(string name) => SiteHost.Length > 0
        ? $"https://{SiteHost}/{name}/"
        : new Uri(Path.Combine(AppContext.BaseDirectory, PageFolder, $"{name}.html")).AbsoluteUri;
}
