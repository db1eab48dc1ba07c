namespace Quandrel.FuseSprint;

/// <summary>Somebody who stands on a grid.</summary>
public sealed class CharacterItem : Item;
