namespace Quandrel.GrillRush.Economy;

using Quandrel.Utils;

/// <summary>How far a thing that can be bought has come. Level 0 is not bought yet, each upgrade adds one.</summary>
/// <param name="SpentCurrency">Paid so far for the next step.</param>
/// <param name="NextCost">Absent at the last level.</param>
public readonly record struct ItemUnlockAndLevel(string Name, int Level, int SpentCurrency, Option<int> NextCost, int MaximumLevel);
