/*
 * Checks which links the desktop opener turns into a process start and that the link arrives as a
 * single piece. `StartOf` only describes the process, so nothing is launched here.
 */
namespace Quandrel.Tests.Application.Platform;

using Quandrel.Application.Platform;
using Xunit;

public sealed class DesktopLinkOpenerTests
{
    [Theory]
    [InlineData("https://example.org/privacy-policy/?a=b&c=d", true)]
    [InlineData("mailto:a@example.org?subject=Tumblewick%20Feedback", true)]
    [InlineData("https://example.org/\" & calc", true)]
    [InlineData("http://example.org/", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("file:///somewhere/else.html", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("--version", false)]
    [InlineData("", false)]
    public void Only_pages_and_mails_are_opened_and_as_one_argument(string link, bool mayOpen)
    {
        // A refusal is a null result, not an exception, even for the empty string and for text
        // that is no address.
        var start = DesktopLinkOpener.StartOf(link);
        Assert.Equal(mayOpen, start is not null);
        if (start is null) return;
        string target = OperatingSystem.IsWindows() ? start.FileName : Assert.Single(start.ArgumentList);
        Assert.Equal(new Uri(link).AbsoluteUri, target);
        Assert.DoesNotContain('"', target);
        Assert.Equal("", start.Arguments);
    }

    [Fact]
    public void The_pages_that_came_with_the_game_open_and_exist()
    {
        foreach (string page in new[] { ProductLinks.Default.PrivacyPolicy, ProductLinks.Default.TermsOfService, ProductLinks.Default.Support })
        {
            // These pages are local files, so `StartOf` must accept them although the cases above
            // refuse other file links.
            Assert.NotNull(DesktopLinkOpener.StartOf(page));
            Assert.True(File.Exists(new Uri(page).LocalPath), page);
        }
    }
}
