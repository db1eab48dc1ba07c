namespace Quandrel.SquadDrop.Content;

/// <summary>The measures that all battlefields share. The lane leads along z, away from the player.</summary>
internal static class Field
{
    /// <summary>The gates of both castles.</summary>
    public const float OwnGate = -5.5f, EnemyGate = 6f;

    /// <summary>Nobody strays farther from the middle, or he might pass a castle unseen.</summary>
    public const float HalfLane = 2.5f;

    /// <summary>Layers for those who fight and for what they shoot.</summary>
    public const int Fighters = 13, Shots = 14;
}
