namespace Quandrel.PileDelve.Content;

/// <summary>What the soft slices of a tower look like.</summary>
public enum RingKind { Fruit, Cake, Brick }
