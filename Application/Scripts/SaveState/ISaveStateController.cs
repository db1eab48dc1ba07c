namespace Quandrel.Application.SaveState;

/// <summary>Keeps the one save document. All read it here, and change it by commands only.</summary>
public interface ISaveStateController
{
    /// <summary>The live document.</summary>
    IApplicationSaveState GetCurrentState();

    void ModifyState(ISaveStateCommand command, SerializationTime serializationTime);

    /// <summary>Calls back after every command of a type, until disposed.</summary>
    IDisposable SubscribeToChanges<TCommand>(Action? callback) where TCommand : ISaveStateCommand;

    IDisposable SubscribeToChanges<TCommand>(Action<TCommand> callback) where TCommand : ISaveStateCommand;
}
