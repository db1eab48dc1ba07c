namespace Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;

using Quandrel.GrillRush.SaveState;

/// <summary>The base of changes of the record of the offers.</summary>
public abstract class PremiumCurrencyConversionSaveStateCommand : GrillRushSaveStateCommand
{
    protected sealed override void Execute(GrillRushSaveState saveState) => Execute(saveState.PremiumCurrencyConversionSaveState ??= new());

    protected abstract void Execute(PremiumCurrencyConversionSaveState saveState);
}
