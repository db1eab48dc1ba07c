/*
 * Checks that Preferences keeps values in memory, writes them only on Save and survives files it
 * cannot read or write. Each test works in its own temporary folder, reads back through a second
 * Preferences on the same path, and uses the log of the world to see what was reported.
 */
namespace Quandrel.Tests.Runtime.Storage;

using Quandrel.Runtime;
using Xunit;

public sealed class PreferencesTests : IDisposable
{
    private readonly World world = new();
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    /// <summary>
    /// The folder "new" does not exist at first, so Save has to create it.
    /// </summary>
    private string FilePath => Path.Combine(folder, "new", "preferences.json");

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Choices_come_back_after_a_save_and_only_then()
    {
        var first = new Preferences(FilePath);
        first.Set("volume", 7);
        first.Set("name", "Mia \"the\" Cat");
        first.Save();
        first.Set("volume", 8);
        var second = new Preferences(FilePath);
        Assert.Equal((7, "Mia \"the\" Cat"), (second.GetInt("volume"), second.GetText("name")));
        // A missing key and a value of the other kind both give the fallback.
        Assert.Equal((3, 4, "none"), (second.GetInt("missing", 3), second.GetInt("name", 4), second.GetText("volume", "none")));
        Assert.Empty(world.Log.Entries);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"volume\": 7")]
    [InlineData("[7]")]
    [InlineData("null")]
    [InlineData("{\"volume\": 7, \"volume\": 8}")]
    public void A_broken_file_is_reported_once_and_counts_as_none(string content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        File.WriteAllText(FilePath, content);
        var preferences = new Preferences(FilePath);
        Assert.Equal(0, preferences.GetInt("volume"));
        Assert.Single(world.Log.Entries);
        preferences.Set("volume", 5);
        preferences.Save();
        // The second save must neither make another copy nor replace the kept one with the new
        // content, which the last two assertions check.
        preferences.Save();
        Assert.Equal(5, new Preferences(FilePath).GetInt("volume"));
        string kept = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(FilePath)!), file => file != FilePath);
        Assert.Equal(content, File.ReadAllText(kept));
    }

    [Fact]
    public void What_cannot_be_written_holds_until_the_end()
    {
        // A file in the folder's place makes Save fail; the value must stay readable and one error
        // be logged.
        File.WriteAllText(Path.Combine(folder, "new"), "a file where the folder should be");
        var preferences = new Preferences(FilePath);
        preferences.Set("volume", 5);
        preferences.Save();
        Assert.Equal(5, preferences.GetInt("volume"));
        Assert.Equal(1, world.Log.Errors);
    }
}
