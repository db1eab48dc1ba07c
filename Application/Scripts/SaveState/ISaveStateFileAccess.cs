namespace Quandrel.Application.SaveState;

using Quandrel.Utils;

/// <summary>Reads and replaces the save file.</summary>
public interface ISaveStateFileAccess
{
    Option<string> GetJson();

    /// <summary>Replaces the whole file by a UTF-8 text. Comes from any thread, one call at a time.</summary>
    void WriteJson(ReadOnlySpan<byte> json);

    /// <summary>Has the file as it stands put aside before the next write replaces it.</summary>
    void KeepFile();
}
