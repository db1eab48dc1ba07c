namespace Quandrel.Application.SaveState;

/// <summary>The base of changes of one feature's record, which is made when it is missing.</summary>
public abstract class RecordSaveStateCommand<TRecord> : ApplicationSaveStateCommand where TRecord : class, new()
{
    protected sealed override void Execute(ApplicationSaveState saveState) => Execute(Member(saveState) ??= Create());

    /// <summary>The place of the record in the document.</summary>
    protected abstract ref TRecord? Member(ApplicationSaveState saveState);

    protected virtual TRecord Create() => new();

    protected abstract void Execute(TRecord record);
}
