using Quandrel.Runtime;

/// <summary>Something that a draw may bring.</summary>
/// <param name="chance">Its weight among the others.</param>
public readonly record struct GachaReward(Template reward, float chance);
