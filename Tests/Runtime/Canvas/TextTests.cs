/*
 * Checks how TextLayout measures and places text: tags, icons, line breaks, shrinking and digits
 * of even width. The tests share one layout, whose LineCount and Scale tell of the latest Measure
 * or Place, so they must be read before the next call.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class TextTests
{
    private static readonly TextStyle Plain = TextStyle.Plain(100, 0x2E2B5F);

    private static float Width(string text) => TextLayout.Shared.Measure(text, Plain).X;

    /// <summary>
    /// Widths are compared as ratios to the untagged text. The plain style has size 100, so size=50
    /// gives 0.5, as size=150% gives 1.5; bold may add up to 8 percent.
    /// </summary>
    [Theory]
    [InlineData("Level <b>12</b>", "Level 12", 1f, 1.08f)]
    [InlineData("<color=#FFBB00>Coins</color>", "Coins", 1, 1)]
    [InlineData("<color=green>Coins</color>", "Coins", 1, 1)]
    [InlineData("<size=150%>Coins</size>", "Coins", 1.5f, 1.5f)]
    [InlineData("<size=50>Coins</size>", "Coins", 0.5f, 0.5f)]
    [InlineData("5 < 6 > 4", "5 < 6 > 4", 1, 1)]
    public void Tags_change_the_look_and_take_no_room(string text, string shown, float least, float most) =>
        Assert.InRange(Width(text) / Width(shown), least - 0.001f, most + 0.001f);

    [Fact]
    public void Unknown_tags_stay_in_the_text() => Assert.True(Width("<nonsense>Coins") > Width("Coins") * 2);

    [Fact]
    public void An_inline_icon_takes_a_letters_room() => Assert.InRange(Width("25<sprite name=\"PC\">") - Width("25"), 100, 150);

    [Fact]
    public void Long_lines_are_broken_at_blanks_or_shrunk_to_their_box()
    {
        const string text = "Pack my box with five dozen liquor jugs";
        var layout = TextLayout.Shared;
        Assert.True(layout.Measure(text, Plain with { Wrap = true }, 600).X <= 600);
        Assert.InRange(layout.LineCount, 3, 6);
        layout.Measure("one\ntwo<br>three", Plain);
        Assert.Equal(3, layout.LineCount);

        var box = new Box(0, 0, 400, 120);
        var size = layout.Place(text, box, Plain);
        // Without wrapping the sentence must shrink to under 0.3 to fit 400 across; broken into
        // lines it can stay larger in the same box.
        Assert.True(size.X <= box.W + 0.5f && layout.Scale < 0.3f);
        size = layout.Place(text, box, Plain with { Wrap = true });
        Assert.True(size.X <= box.W + 0.5f && size.Y <= box.H && layout.Scale > 0.3f);
    }

    [Fact]
    public void A_centred_text_ends_on_no_lost_word()
    {
        const string text = "The nice house is hers: you may stay";
        // A box 100 narrower than the text forces a second line. Set to the left, the first line
        // fills up and a short rest follows; centred, both come out similar, so the widest line is
        // much shorter.
        var box = new Box(0, 0, Width(text) - 100, 500);
        var style = Plain with { Wrap = true };
        float ragged = TextLayout.Shared.Place(text, box, style with { Align = TextAlign.Left }).X;
        float even = TextLayout.Shared.Place(text, box, style).X;
        Assert.Equal(2, TextLayout.Shared.LineCount);
        Assert.True(even < ragged * 0.7f);
    }

    [Fact]
    public void Running_digits_keep_their_width()
    {
        var style = Plain with { Tabular = true };
        // Both numbers have four digits and a comma, so narrow ones and wide eights differ unless
        // digits share a width.
        Assert.Equal(TextLayout.Shared.Measure("1,111", style).X, TextLayout.Shared.Measure("8,040", style).X, 2);
    }
}
