namespace Quandrel.Application.Links;

using System.Net;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>The words of the pages that came with the game, for players without a browser.</summary>
public static partial class PageText
{
    /// <summary>What can be read here of a link: the page itself, or where it leads.</summary>
    public static (string Title, string Text) Read(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var uri) && uri.IsFile && File.Exists(uri.LocalPath))
            return Parse(File.ReadAllText(uri.LocalPath));
        return ("No browser", $"This could not be opened here:\n\n<b>{link}</b>");
    }

    /// <summary>Headlines and paragraphs; the first headline is the title.</summary>
    public static (string Title, string Text) Parse(string page)
    {
        string title = "";
        var text = new StringBuilder();
        foreach (Match part in Part().Matches(page))
        {
            string words = WebUtility.HtmlDecode(Tag().Replace(part.Groups["words"].Value, "")).Trim();
            if (part.Groups["kind"].Value == "h1") title = words;
            else text.Append(text.Length > 0 ? "\n\n" : "").Append(part.Groups["kind"].Value == "p" ? words : $"<b>{words}</b>");
        }

        return (title, text.ToString());
    }

    [GeneratedRegex("<(?<kind>h1|h2|p|li)\\b[^>]*>(?<words>.*?)</\\k<kind>>", RegexOptions.Singleline)]
    private static partial Regex Part();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
