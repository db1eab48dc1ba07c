namespace Quandrel.Application.SaveState;

using System.Runtime.ExceptionServices;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Reads the save once, changes it by commands, tells who listens, and brings it to the disk without holding up the frame.
/// Bind it first: it is then read before any other service starts, and written after all others have ended.
/// </summary>
public sealed partial class SaveStateController(ISaveStateFileAccess fileAccess, CancellationToken cancellationToken)
    : ISaveStateController, ISaveStateHealth, IInitializable, IDisposable
{
    private readonly SaveStateWriter _writer = new(fileAccess);
    private readonly ReactiveProperty<bool> _isUnsaved = new(false);
    private Option<ApplicationSaveState> _saveState;
    private bool _isSaveScheduled, _isWriting, _isDisposed;

    public ReadOnlyReactiveProperty<bool> IsUnsaved => _isUnsaved;

    public void Initialize() => GetDocument();

    public IApplicationSaveState GetCurrentState() => GetDocument();

    /// <summary>
    /// Whatever a command or a listener throws, the change is written like any other. Listeners cannot keep it from being made whole.
    /// </summary>
    public void ModifyState(ISaveStateCommand command, SerializationTime serializationTime)
    {
        var document = GetDocument();
        List<Exception> listenerErrors = [];
        try { ExecuteCommandsRecursively(document, command, listenerErrors); }
        finally { Schedule(document, serializationTime); }

        if (command is IPayingSaveStateCommand)
        {
            foreach (var error in listenerErrors) Log.Error(error, "Somebody who listens for purchases");
            return;
        }

        if (listenerErrors.Count == 1) ExceptionDispatchInfo.Throw(listenerErrors[0]);
        if (listenerErrors.Count > 1) throw new AggregateException(listenerErrors);
    }

    public bool TrySave()
    {
        Save(GetDocument());
        return !_isUnsaved.Value;
    }

    public void SaveBehind() => SaveNextFrame(GetDocument(), cancellationToken).Forget();

    /// <summary>Writes the document once more. Changes that come later still, from services that end after this one, are written at once.</summary>
    public void Dispose()
    {
        _isDisposed = true;
        foreach (var document in _saveState)
        {
            Save(document);
            if (!_isUnsaved.Value) KeepIfGood(document, _writer.Written);
        }
    }

    private ApplicationSaveState GetDocument()
    {
        foreach (var document in _saveState) return document;
        var loaded = Load();
        _saveState = new(loaded);
        return loaded;
    }

    private void Schedule(ApplicationSaveState document, SerializationTime serializationTime)
    {
        if (serializationTime == SerializationTime.Instant || _isDisposed) Save(document);
        else if (serializationTime != SerializationTime.Never || _isUnsaved.Value)
        {
            if (!Enum.IsDefined(serializationTime)) Log.Warning($"Unknown save state serialization time: {serializationTime}");
            SaveNextFrame(document, cancellationToken).Forget();
        }
    }

    /// <summary>A failed write is no reason to end what the player does: the document lives on, and the next change brings it to the disk.</summary>
    private void Save(ApplicationSaveState document)
    {
        try
        {
            _writer.Write(document);
            _isUnsaved.Value = false;
        }
        catch (Exception error) { ReportFailedWrite(error); }
    }

    private async Task SaveNextFrame(ApplicationSaveState document, CancellationToken token)
    {
        if (_isSaveScheduled) return;
        _isSaveScheduled = true;
        try { await Wait.Until(() => !_isWriting, token); }
        finally { _isSaveScheduled = false; }

        if (!_isDisposed) await SaveBehind(document);
    }

    private async Task SaveBehind(ApplicationSaveState document)
    {
        _isWriting = true;
        try
        {
            await _writer.WriteBehind(document);
            _isUnsaved.Value = false;
        }
        catch (Exception error) { ReportFailedWrite(error); }
        finally { _isWriting = false; }
    }

    private void ReportFailedWrite(Exception error)
    {
        if (!_isUnsaved.Value) Log.Error(error, "The save cannot be written; each further change tries again");
        _isUnsaved.Value = true;
    }
}
