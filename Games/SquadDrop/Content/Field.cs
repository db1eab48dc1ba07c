namespace Quandrel.SquadDrop.Content;

/// <summary>The measures that all battlefields share. The lane leads along z, away from the player.</summary>
internal static class Field
{
    /// <summary>The gates of both castles.</summary>
    public const float OwnGate = -5.5f, EnemyGate = 6f;

    /// <summary>Where the lane is as wide as it becomes.</summary>
    private const float Open = -1;

    /// <summary>Layers for those who fight and for what they shoot.</summary>
    public const int Fighters = 13, Shots = 14;

    public static readonly (float Near, float Far) Ends = (OwnGate + .95f, EnemyGate - .95f);

    /// <summary>
    /// Nobody strays farther, or the edge of the picture would cut him. Before the player's gate there is less room: his captain stands beside it.
    /// </summary>
    public static (float Left, float Right) LaneAt(float z)
    {
        float wide = Math.Clamp((z - OwnGate - 1) / (Open - OwnGate - 1), 0, 1);
        return (float.Lerp(-1.5f, -2.3f, wide), float.Lerp(.8f, 2.1f, wide));
    }
}
