/*
 * Starts a LogBook three times on the same path and checks which files remain: the current log and
 * the one before it, and nothing older.
 */
namespace Quandrel.Tests.Faults;

using Quandrel.Runtime;
using Xunit;

public sealed class LogBookTests
{
    [Fact]
    public void The_log_before_is_still_there_after_the_next_start()
    {
        var folder = Directory.CreateTempSubdirectory();
        foreach (string start in (string[])["first", "second", "third"])
        {
            // Disposed at the end of each round, so the file is closed before the next book opens
            // it.
            using var book = new LogBook();
            book.OpenFile(Path.Combine(folder.FullName, "log.txt"));
            book.Write(new(LogLevel.Error, start));
        }

        // Comparing the whole sorted list also shows that "first" is gone and that no third file
        // was left.
        Assert.Equal(
            ["log.last.txt: ERROR second", "log.txt: ERROR third"],
            folder.GetFiles().Select(static file => $"{file.Name}: {File.ReadAllText(file.FullName).Trim()}").Order());
        folder.Delete(recursive: true);
    }
}
