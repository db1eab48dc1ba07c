namespace Quandrel.Playtest;

using System.Security.Cryptography;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>The usual save file, which says aloud what it is about to write, and what it has promised to have written.</summary>
internal sealed class TellingFile : ISaveStateFileAccess
{
    public const string Begun = "writing ", Done = "written ";

    private readonly SaveStateFileAccess file = new();

    public static string Mark(ReadOnlySpan<byte> json) => Convert.ToHexString(SHA256.HashData(json));

    public Option<string> GetJson() => file.GetJson();

    public Option<string> GetGoodJson() => file.GetGoodJson();

    public void WriteJson(ReadOnlySpan<byte> json)
    {
        string mark = Mark(json);
        Console.WriteLine(Begun + mark);
        file.WriteJson(json);
        Console.WriteLine(Done + mark);
    }

    public void WriteGoodJson(ReadOnlySpan<byte> json) => file.WriteGoodJson(json);

    public void KeepFile() => file.KeepFile();
}
