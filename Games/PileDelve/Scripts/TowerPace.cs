namespace Quandrel.PileDelve;

/// <summary>How much time a tower leaves its player.</summary>
/// <param name="TurnSpeed">Degrees per second.</param>
/// <param name="ResponseTime">Seconds in which letting go still saves a ball that has hit something hard.</param>
public readonly record struct TowerPace(float TurnSpeed, float ResponseTime);
