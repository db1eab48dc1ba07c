namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>The colours of both sides, told apart by lightness too.</summary>
internal static class Team
{
    public static readonly Rgba Own = 0x22C3A6, Foe = 0xF24C3D;

    /// <summary>Of those who lie on the ground: what they wore still shines through.</summary>
    public static readonly Rgba Fallen = new(0x8C, 0x88, 0xA8, 150);
}
