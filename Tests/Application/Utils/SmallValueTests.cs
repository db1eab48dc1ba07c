/*
 * Covers two small value types: Permille, which counts whole thousandths, and ShortGuid, an
 * identifier written as Base64 text. For both, the tables fix what happens to input that does not
 * fit exactly.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application;
using Quandrel.Utils;
using Xunit;

public sealed class SmallValueTests
{
    [Theory]
    [InlineData(0, "0%", "0.0%")]
    [InlineData(5, "0%", "0.5%")]
    [InlineData(123, "12%", "12.3%")]
    [InlineData(999, "99%", "99.9%")]
    [InlineData(1000, "100%", "100.0%")]
    public void Thousandths_are_written_as_percent(int permilles, string full, string exact) =>
        Assert.Equal((full, exact), (permilles.PerMille().AsFullPercentageString(), permilles.PerMille().AsPercentageString()));

    /// <summary>
    /// The rest is cut, not rounded, so 0.9996 stays below the whole. As a float 0.29 lies slightly
    /// under its written value, and the row makes sure that it still gives 290, not 289.
    /// </summary>
    [Theory]
    [InlineData(1f, 1000)]
    [InlineData(0.29f, 290)]
    [InlineData(0.9996f, 999)]
    [InlineData(0.0004f, 0)]
    public void Fractions_lose_what_lies_below_a_thousandth(float fraction, int permilles) =>
        Assert.Equal(permilles, fraction.AsPerMille().Permilles);

    [Fact]
    public void Thousandths_compare_and_add_without_bounds()
    {
        var whole = Permille.Whole;
        Assert.True(whole - 1 < whole && whole + new Permille(1) > whole && !(whole - 1 >= whole) && whole <= 1000.PerMille()
            && whole == 1000.PerMille());
        Assert.Equal(-1500, (new Permille(500) - whole - whole).Permilles);
        Assert.Equal(0.25f, 250.PerMille().AsFloat());
    }

    [Fact]
    public void An_identifier_survives_its_text()
    {
        var guid = new Guid("00112233-4455-6677-8899-aabbccddeeff");
        Assert.Equal("MyIRAFVEd2aImaq7zN3u/w==", ShortGuid.FromGuid(guid).ToString());
        var id = ShortGuid.New();
        var read = ShortGuid.FromShortGuidString(id.ToString());
        Assert.True(read == id && read.Equals(id) && read.GetHashCode() == id.GetHashCode() && read.IsValid);
        Assert.True(ShortGuid.FromGuid(guid).ToGuid().Is(guid));
        Assert.NotEqual(id, ShortGuid.New());
    }

    /// <summary>
    /// Valid text is the padded Base64 of exactly 16 bytes, 24 characters. The rows after the empty
    /// one have a character outside the alphabet, missing padding, 15 bytes, 17 bytes and 36 bytes.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("MyIRAFVEd2aImaq7zN3u*w==")]
    [InlineData("MyIRAFVEd2aImaq7zN3u/w")]
    [InlineData("MyIRAFVEd2aImaq7zN3u")]
    [InlineData("MyIRAFVEd2aImaq7zN3u//8=")]
    [InlineData("MyIRAFVEd2aImaq7zN3u/wAAMyIRAFVEd2aImaq7zN3u/wAA")]
    public void Other_texts_give_the_invalid_identifier(string? text)
    {
        var id = ShortGuid.FromShortGuidString(text);
        Assert.Equal((false, null, 0, false), (id.IsValid, id.ToString(), id.GetHashCode(), id.ToGuid().HasValue));
        // The invalid identifier equals default through the == operator but not through Equals, so
        // collections and asserts that use Equals do not match two invalid ones.
        Assert.True(id == default && !id.Equals(default) && id != ShortGuid.New());
    }
}
