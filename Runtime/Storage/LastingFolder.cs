namespace Quandrel.Runtime;

using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

/// <summary>
/// Changes what a folder holds through to the disk. The usual calls return as soon as the system has taken note, and a power cut within
/// the next seconds undoes them.
/// </summary>
internal static partial class LastingFolder
{
    private const int ReadOnly = 0;
    private const uint ReplaceExisting = 1, WriteThrough = 8;

    /// <summary>Makes a folder, with all that are missing above it.</summary>
    public static void Create(string folder)
    {
        if (Directory.Exists(folder) || Path.GetDirectoryName(folder) is not { } above) return;
        Create(above);
        Directory.CreateDirectory(folder);
        Flush(above);
    }

    /// <summary>Gives a file the name of another, in whose place it comes.</summary>
    public static void Replace(string file, string replaced)
    {
        if (OperatingSystem.IsWindows() && MoveFile(file, replaced, ReplaceExisting | WriteThrough)) return;
        File.Move(file, replaced, overwrite: true);
        Flush(Path.GetDirectoryName(replaced)!);
    }

    /// <summary>Folders that cannot be opened are left to the system.</summary>
    private static void Flush(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        using var handle = new SafeFileHandle(Open(folder, ReadOnly), ownsHandle: true);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("kernel32", EntryPoint = "MoveFileExW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool MoveFile(string from, string to, uint flags);
}
