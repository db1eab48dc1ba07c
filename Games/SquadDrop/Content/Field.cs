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

    /// <summary>In the open, the rank and file of both sides keep at least so much of the ground, however few they are.</summary>
    private const float LeastInTheOpen = .42f;

    /// <summary>
    /// Where both sides are seen: the player's from the left edge to the border, the enemy's from there to the right one. Before the player's
    /// gate they have a narrow pass between his gunner and his captain, who would hide them; behind the captain the lane opens.
    /// </summary>
    /// <param name="own">The player's part of the ground, 0..1.</param>
    public static (float Left, float Border, float Right) SidesAt(float z, float own)
    {
        float open = Math.Clamp((z - Ends.Near) / (Open - Ends.Near), 0, 1), behind = Math.Clamp(z - Open + .6f, 0, 1);
        float left = float.Lerp(-1.6f, -3.1f, open), right = float.Lerp(-.2f, .6f, open) + 2 * behind;
        own = float.Lerp(own, Math.Clamp(own, LeastInTheOpen, 1 - LeastInTheOpen), open);
        return (left, float.Lerp(left, right, own), right);
    }
}
