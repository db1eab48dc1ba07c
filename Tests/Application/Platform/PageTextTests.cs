/*
 * Checks the plain reading of linked pages: a page that comes with the game yields its title and
 * its text with simple markup, and one that lies elsewhere yields at least its address.
 */
namespace Quandrel.Tests.Application.Platform;

using Quandrel.Application.Links;
using Quandrel.Application.Platform;
using Xunit;

public sealed class PageTextTests
{
    [Fact]
    public void A_page_can_be_read_without_a_browser()
    {
        var (title, text) = PageText.Read(ProductLinks.Default.PrivacyPolicy);
        Assert.Equal("Privacy policy", title);
        // Headings stay bold and are followed by an empty line, while paragraph tags must be gone.
        Assert.Contains("<b>Your answers</b>\n\n", text);
        Assert.Contains("“Revoke consent”", text);
        Assert.DoesNotContain("<p", text);
        Assert.Equal("Support", PageText.Read(ProductLinks.Default.Support).Title);       // a page with a list
    }

    [Fact]
    public void Of_what_lies_elsewhere_at_least_the_address_is_told() =>
        Assert.Contains("https://example.org/terms/", PageText.Read("https://example.org/terms/").Text);
}
