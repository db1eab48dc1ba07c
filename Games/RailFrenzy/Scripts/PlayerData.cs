namespace Quandrel.RailFrenzy;

/// <summary>What a player owns.</summary>
public sealed class PlayerData
{
    public int currency;
}
