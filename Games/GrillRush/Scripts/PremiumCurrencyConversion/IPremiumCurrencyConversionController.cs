namespace Quandrel.GrillRush.PremiumCurrencyConversion;

/// <summary>Now and then offers restaurant money for gems. It works by itself.</summary>
public interface IPremiumCurrencyConversionController;
