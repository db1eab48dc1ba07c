/*
 * Writes stereo samples to disk as uncompressed 16-bit sound. The constructor puts down a header
 * with size zero, Write appends samples behind it, and Dispose goes back to fill in the real size,
 * so until then the header claims that there is no sound.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using System.Text;
using Quandrel.Runtime;

/// <summary>A file that any player of music opens: stereo, 16 bits.</summary>
public sealed class WaveFile : IDisposable
{
    private const int Head = 44, PerSample = 4;

    private readonly BinaryWriter file;

    public WaveFile(string path)
    {
        file = new(File.Create(path));
        WriteHead(0);
    }

    public void Write(ReadOnlySpan<Vector2> samples)
    {
        foreach (var sample in samples)
        {
            file.Write(Whole(sample.X));
            file.Write(Whole(sample.Y));
        }

        // Clamped before the cast, which would otherwise wrap a loud sum round: 1.5 becomes 32767,
        // and -1 becomes -32767.
        static short Whole(float value) => (short)(Math.Clamp(value, -1, 1) * short.MaxValue);
    }

    public void Dispose()
    {
        int size = (int)file.BaseStream.Length - Head;
        file.Seek(0, SeekOrigin.Begin);
        WriteHead(size);
        file.Dispose();
    }

    private void WriteHead(int size)
    {
        file.Write(Encoding.ASCII.GetBytes("RIFF"));
        // RIFF leaves its own first 8 bytes out of this size.
        file.Write(Head - 8 + size);
        file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(SoundClip.Rate);
        file.Write(SoundClip.Rate * PerSample);
        file.Write((short)PerSample);
        file.Write((short)16);
        file.Write(Encoding.ASCII.GetBytes("data"));
        file.Write(size);
    }
}
