namespace Quandrel.Tests.Faults;

using Quandrel.Runtime;
using Xunit;

public sealed class FullDiskTests
{
    [Fact]
    public void A_console_that_is_written_to_a_full_disk_costs_no_more_than_its_lines()
    {
        const string line = "nobody has room for this";
        var console = Console.Out;
        using var full = new FullDisk(console, line);
        using var book = new LogBook { ToConsole = true };
        var folder = Directory.CreateTempSubdirectory();
        string path = Path.Combine(folder.FullName, "log.txt");
        book.OpenFile(path);
        // Console.Out belongs to the whole process, so the finally block puts the real writer back
        // even when a write throws.
        Console.SetOut(full);
        try
        {
            book.Write(new(LogLevel.Warning, line));
            book.Write(new(LogLevel.Warning, line));
        }
        finally { Console.SetOut(console); }

        // Closes the file before it is read. The using declaration disposes the book once more at
        // the end, so Dispose has to bear a second call.
        book.Dispose();
        Assert.Equal(2, File.ReadAllLines(path).Length);
        folder.Delete(recursive: true);
    }

    /// <summary>Refuses one line; those of other tests pass.</summary>
    private sealed class FullDisk(TextWriter console, string refused) : StringWriter
    {
        public override void WriteLine(string? value)
        {
            // Contains rather than equality, because the book may put more around the message,
            // such as its level. A null line is passed on.
            if (value?.Contains(refused) == true) throw new IOException("No space left on device");
            console.WriteLine(value);
        }

        public override void Write(char value) => console.Write(value);

        public override void Write(string? value) => console.Write(value);
    }
}
