namespace Quandrel.Application.SaveState;

using System.Buffers;
using Quandrel.Runtime;

/// <summary>
/// Turns the document into text in the frame and brings the text to the file, at once or on a worker. A newer text is never replaced
/// by an older one.
/// </summary>
internal sealed class SaveStateWriter(ISaveStateFileAccess file)
{
    private readonly Lock _fileGate = new();
    private readonly ArrayBufferWriter<byte> _text = new(), _textBehind = new();
    private long _taken, _written;

    /// <summary>What <see cref="Write"/> has written last.</summary>
    public ReadOnlyMemory<byte> Written => _text.WrittenMemory;

    public void Write(ApplicationSaveState document) => Write(_text, Take(_text, document));

    /// <summary>Await it before the next call.</summary>
    public Task WriteBehind(ApplicationSaveState document)
    {
        long number = Take(_textBehind, document);
        return Worker.Run(() => Write(_textBehind, number));
    }

    private long Take(ArrayBufferWriter<byte> text, ApplicationSaveState document)
    {
        document.LastSavedVersion = Product.Version;
        text.ResetWrittenCount();
        SaveStateJson.Write(text, document);
        return ++_taken;
    }

    private void Write(ArrayBufferWriter<byte> text, long number)
    {
        lock (_fileGate)
        {
            if (number < _written) return;
            file.WriteJson(text.WrittenSpan);
            _written = number;
        }
    }
}
