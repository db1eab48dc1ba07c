namespace Quandrel.Application.BoostTokens.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Takes tokens and, only if they were there, stores what they pay for.</summary>
public sealed class UseBoostTokensSaveStateCommand(int tokenCount, IEnumerable<ISaveStateCommand> successCommands)
    : BoostTokensSaveStateCommand, IPayingSaveStateCommand
{
    private bool _isSuccess;

    public IEnumerable<ISaveStateCommand> FollowUpCommands => _isSuccess ? successCommands : [];

    /// <summary>Nothing follows unless they were taken from the record just now.</summary>
    public void PayBack(ApplicationSaveState saveState) => Add(saveState.BoostTokens!, tokenCount);

    protected override void Execute(BoostTokensSaveState record)
    {
        if (record.TokenCount < tokenCount)
            Log.Error($"UseBoostTokensSaveStateCommand: Not enough tokens ({record.TokenCount}) to use {tokenCount} tokens.");
        else if (tokenCount <= 0)
            Log.Error($"UseBoostTokensSaveStateCommand: Attempt to use negative or 0 amount of ({tokenCount}) tokens.");
        else
        {
            record.TokenCount -= tokenCount;
            _isSuccess = true;
        }
    }
}
