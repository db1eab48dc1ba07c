namespace Quandrel.Application.BoostTokens.SaveState;

using Quandrel.Application.SaveState;

/// <summary>The base of changes of the boost tokens.</summary>
public abstract class BoostTokensSaveStateCommand : RecordSaveStateCommand<BoostTokensSaveState>
{
    protected sealed override ref BoostTokensSaveState? Member(ApplicationSaveState saveState) => ref saveState.BoostTokens;

    /// <summary>Beyond what a number can hold, the balance stays full.</summary>
    protected static void Add(BoostTokensSaveState record, int amount) =>
        record.TokenCount = (int)Math.Min((long)record.TokenCount + amount, int.MaxValue);
}
