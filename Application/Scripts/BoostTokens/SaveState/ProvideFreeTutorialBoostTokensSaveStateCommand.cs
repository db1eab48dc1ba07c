/*
 * Adds the free tokens to the record unless the amount is below 1 or they were given before; a
 * refusal is logged and changes nothing.
 */
namespace Quandrel.Application.BoostTokens.SaveState;

using Quandrel.Runtime;

/// <summary>Gives the free tokens, once.</summary>
public sealed class ProvideFreeTutorialBoostTokensSaveStateCommand(int amount) : BoostTokensSaveStateCommand
{
    protected override void Execute(BoostTokensSaveState record)
    {
        if (amount < 1)
            Log.Warning("ProvideFreeTutorialBoostTokensSaveStateCommand: Attempt to provide none or a negative amount of free tutorial tokens.");
        else if (record.HasReceivedFreeTutorialTokens)
            Log.Warning(
                "ProvideFreeTutorialBoostTokensSaveStateCommand: Attempt to provide free tutorial tokens when they have already been provided.");
        else
        {
            // Flag and tokens change in the same command, so a repeated one finds the flag set.
            record.HasReceivedFreeTutorialTokens = true;
            Add(record, amount);
        }
    }
}
