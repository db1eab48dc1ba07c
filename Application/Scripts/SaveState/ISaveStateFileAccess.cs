namespace Quandrel.Application.SaveState;

using Quandrel.Utils;

/// <summary>Reads and replaces the save file, and beside it a copy of the last one that was good.</summary>
public interface ISaveStateFileAccess
{
    /// <summary>Absent where there is no file. One that cannot be opened, or holds no text, is an exception.</summary>
    Option<string> GetJson();

    /// <summary>The last save that is known to be whole.</summary>
    Option<string> GetGoodJson();

    /// <summary>Replaces the whole file by a UTF-8 text, and returns when the disk has it. Comes from any thread, one call at a time.</summary>
    void WriteJson(ReadOnlySpan<byte> json);

    /// <summary>The same for the copy.</summary>
    void WriteGoodJson(ReadOnlySpan<byte> json);

    /// <summary>Has the file as it stands put aside before the next write replaces it.</summary>
    void KeepFile();
}
