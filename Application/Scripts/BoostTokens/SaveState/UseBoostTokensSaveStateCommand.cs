namespace Quandrel.Application.BoostTokens.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Takes tokens and, only if they were there, stores what they pay for.</summary>
public sealed class UseBoostTokensSaveStateCommand(int tokenCount, IEnumerable<ISaveStateCommand> successCommands)
    : BoostTokensSaveStateCommand, IPayingSaveStateCommand
{
    private readonly int _tokenCount = tokenCount;
    private readonly IEnumerable<ISaveStateCommand> _successCommands = successCommands;
    private bool _isSuccess;

    public IEnumerable<ISaveStateCommand> FollowUpCommands => _isSuccess ? _successCommands : [];

    /// <summary>Nothing follows unless they were taken from the record just now.</summary>
    public void PayBack(ApplicationSaveState saveState) => Add(saveState.BoostTokens!, _tokenCount);

    protected override void Execute(BoostTokensSaveState record)
    {
        if (record.TokenCount < _tokenCount)
            Log.Error($"UseBoostTokensSaveStateCommand: Not enough tokens ({record.TokenCount}) to use {_tokenCount} tokens.");
        else if (_tokenCount <= 0)
            Log.Error($"UseBoostTokensSaveStateCommand: Attempt to use negative or 0 amount of ({_tokenCount}) tokens.");
        else
        {
            record.TokenCount -= _tokenCount;
            _isSuccess = true;
        }
    }
}
