namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.TimberFell.SaveState;

/// <summary>The base of all changes of the offers' own record.</summary>
public abstract class PremiumCurrencyConversionSaveStateCommand : TimberFellSaveStateCommand
{
    protected sealed override void Execute(TimberFellSaveState saveState) => Execute(saveState.PremiumCurrencyConversionSaveState ??= new());

    protected abstract void Execute(PremiumCurrencyConversionSaveState saveState);
}
